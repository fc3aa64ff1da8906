/*
 * Pairs the name of each message about players and partners with the texts for its error replies,
 * so that sender and listener use the same row. Where a code matters it has a text of its own:
 * code 2 in reply to addPartner is told as alreadyPartners.
 */
#pragma once
#include "net/messages/NetRow.h"
#include "ui/Texts.h"

// The messages about other players: who they are, and which of them are the user's partners.
namespace Rows {
inline const NetRow playerInfo{.name = "playerInfo", .errors = ReplyErrors::Standard(Texts::didNotWork), .isBackground = true};
inline const NetRow getUserPhoto{"getUserPhoto"};
inline const NetRow addPartner{
    "addPartner", {Texts::requestNotSent, {{1, Texts::nobodyAtAddress}, {2, Texts::alreadyPartners}, {3, Texts::cannotBeAdded}}}};
inline const NetRow addPartnerByQRCode{"addPartnerByQRCode", {Texts::codeNotAccepted, {{1, Texts::codeOutOfDate}}}};
inline const NetRow addPartnerRequest{"addPartnerRequest", ReplyErrors::Standard(Texts::requestLost)};
inline const NetRow addPartnerResponse{"addPartnerResponse", {Texts::didNotWork, {{1, Texts::answerLost}}}};
// This has no message name, because it is no row but a second set of errors for
// addPartnerResponse. It has the type that PartnerController::ListenStamped takes as `ofPush`.
inline const ReplyErrors requestRefused{Texts::didNotWork, {{1, Texts::requestRefused}}};  // of the same, as another's answer
inline const NetRow removePartner{"removePartner", {Texts::didNotWork}};
inline const NetRow searchPartner{"searchPartner", {Texts::didNotWork, {{1, Texts::nobodyAtAddress}}}};
inline const NetRow getPartnersList{"getPartnersList", ReplyErrors::Standard(Texts::partnersNotLoaded)};
inline const NetRow getPartnersHistory{"getPartnersHistory", ReplyErrors::Standard(Texts::historyNotLoaded)};
inline const NetRow partnerStatus{
    .name = "partnerStatus", .errors = ReplyErrors::Standard(Texts::didNotWork), .isBackground = true};
}  // namespace Rows
