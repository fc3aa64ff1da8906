#pragma once
#include "net/messages/NetRow.h"
#include "ui/Texts.h"

namespace Rows {
// Rooms, and the way into them.
inline const NetRow createRoomInfo{"createRoomInfo"};
inline const NetRow updateRoomInfo{"updateRoomInfo", ReplyErrors::Standard(Texts::roomNotUpdated)};
inline const NetRow removeRoomInfo{"removeRoomInfo"};
inline const NetRow wating{"wating", ReplyErrors::Standard(Texts::waitingListNotLoaded)};
inline const NetRow onlineLobbyList{"onlineLobbyList", ReplyErrors::Standard(Texts::didNotWork)};
inline const NetRow findUserForOnlineLobbyList{"findUserForOnlineLobbyList", {Texts::error}};
inline const NetRow invitedPartnerToRoom{"invitedPartnerToRoom",
                                         {Texts::invitationNotSent, {{1, Texts::inviteeOffline}, {2, Texts::inviteeBusy}}}};
inline const NetRow invitedPartnerToRoom_response{"invitedPartnerToRoom_response", {Texts::answerNotSent}};
inline const NetRow joinRoomRequest{"joinRoomRequest", ReplyErrors::Standard(Texts::invitationLost)};
inline const NetRow joinRoom{"joinRoom", {Texts::roomNotJoined, {{1, Texts::roomIsFull}}}};
inline const NetRow joinRoomByQRCode{"joinRoomByQRCode", {Texts::didNotWork, {{1, Texts::seatNotFree}}}};
inline const NetRow exitPartnerRoom{"exitPartnerRoom"};

// The start of a game.
inline const NetRow gameStart_ZizOrav{
    "gameStart_ZizOrav",
    {Texts::gameNotStarted,
     {{1, 0}, {2, Texts::roomIsGone}, {3, Texts::playerIsMissing}, {4, Texts::someoneNotReady}, {5, Texts::roomHasGame}}}};
inline const NetRow toss{"toss", ReplyErrors::Standard(Texts::coinNotTossed)};
inline const NetRow tossOfCoin{"tossOfCoin", ReplyErrors::Standard(Texts::coinNotTossed)};

// The game.
inline const NetRow shoot{"shoot", ReplyErrors::Standard(Texts::didNotWork)};
inline const NetRow pushMsgToRoomPlayers{
    .name = "pushMsgToRoomPlayers", .errors = ReplyErrors::Standard(Texts::didNotWork), .isBackground = true};
inline const NetRow shootingDarts{"shootingDarts", {Texts::dartsNotSent, {{1, 0}}}};
inline const NetRow nextPlayer{"nextPlayer", {Texts::nextPlayer, {{1, Texts::stillYourTurn}}}};
inline const NetRow gameOver{.name = "gameOver", .errors = {Texts::didNotWork, {{1, 0}, {2, 0}}}, .isBackground = true};

// Pushes that say nothing but their errors.
inline const NetRow mutePushes[] = {
    {"gameHit"},
    {"backOneDart", ReplyErrors::Standard(Texts::undoNotSent)},
    {"nextOrBackOneDart", ReplyErrors::Standard(Texts::moveNotSent)},
    {"spacialDarts", ReplyErrors::Standard(Texts::dartNotSent)},
    {"finishedGame", {Texts::resultNotSent, {{1, Texts::didNotWork}}}},
    {"gameError"},
};
}  // namespace Rows
