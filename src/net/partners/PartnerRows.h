#pragma once
#include "net/messages/NetRow.h"

// The messages about other players: who they are, and which of them are the user's partners.
namespace Rows {
inline const NetRow playerInfo{.name = "playerInfo", .errors = ReplyErrors::Standard(312), .isBackground = true};
inline const NetRow getUserPhoto{"getUserPhoto"};
inline const NetRow addPartner{"addPartner", {529, {{1, 341}, {2, 342}, {3, 343}, {500, 313}}}};
inline const NetRow addPartnerByQRCode{"addPartnerByQRCode", {528, {{1, 338}, {500, 313}}}};
inline const NetRow addPartnerRequest{"addPartnerRequest", ReplyErrors::Standard(530)};
inline const NetRow addPartnerResponse{"addPartnerResponse", {312, {{1, 531}, {500, 313}}}};
inline const NetRow removePartner{"removePartner",
                                  {"removePartner", {{1, " ??? !!!"}, {500, " server error"}}, " unknow error ({0})"}};
inline const NetRow searchPartner{"searchPartner", {312, {{1, 541}, {500, 313}}}};
inline const NetRow getPartnersList{"getPartnersList", ReplyErrors::Standard(357)};
inline const NetRow getPartnersHistory{"getPartnersHistory", ReplyErrors::Standard(536)};
inline const NetRow partnerStatus{.name = "partnerStatus", .errors = ReplyErrors::Standard(312), .isBackground = true};
}  // namespace Rows
