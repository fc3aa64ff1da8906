#pragma once
#include "net/messages/NetRow.h"

namespace Rows {
// Rooms, and the way into them.
inline const NetRow createRoomInfo{"createRoomInfo"};
inline const NetRow updateRoomInfo{"updateRoomInfo", ReplyErrors::Standard(463)};
inline const NetRow removeRoomInfo{"removeRoomInfo"};
inline const NetRow wating{"wating", ReplyErrors::Standard(462)};
inline const NetRow onlineLobbyList{"onlineLobbyList", ReplyErrors::Standard(312)};
inline const NetRow findUserForOnlineLobbyList{"findUserForOnlineLobbyList", ReplyErrors::Simple()};
inline const NetRow invitedPartnerToRoom{"invitedPartnerToRoom", {361, {{1, 362}, {2, 363}, {500, 313}}}};
inline const NetRow invitedPartnerToRoom_response{"invitedPartnerToRoom_response", {527, {{500, 313}}}};
inline const NetRow joinRoomRequest{"joinRoomRequest", ReplyErrors::Standard(365)};
inline const NetRow joinRoom{"joinRoom", {364, {{1, 706}, {500, 313}}}};
inline const NetRow joinRoomByQRCode{"joinRoomByQRCode", ReplyErrors::Standard(312)};
inline const NetRow exitPartnerRoom{"exitPartnerRoom", {532, {{1, {}}, {2, 346}, {500, 313}}}};

// The start of a game.
inline const NetRow gameStart_ZizOrav{"gameStart_ZizOrav", {535, {{1, {}}, {2, 352}, {3, 353}, {4, 354}, {5, 355}, {500, 313}}}};
inline const NetRow toss{"toss", ReplyErrors::Standard(464)};
inline const NetRow tossOfCoin{"tossOfCoin", ReplyErrors::Standard(464)};

// The game.
inline const NetRow shoot{"shoot", ReplyErrors::Standard(312)};
inline const NetRow pushMsgToRoomPlayers{"pushMsgToRoomPlayers", ReplyErrors::Standard(312)};
inline const NetRow shootingDarts{"shootingDarts", {466, {{1, {}}, {500, 313}}}};
inline const NetRow nextPlayer{"nextPlayer", {219, {{1, 444}, {500, 313}}}};
inline const NetRow gameOver{.name = "gameOver", .errors = {312, {{1, {}}, {2, {}}, {500, 313}}}, .isBackground = true};

// Pushes that say nothing but their errors.
inline const NetRow mutePushes[] = {
    {"gameHit"},
    {"backOneDart", ReplyErrors::Standard(122)},
    {"nextOrBackOneDart", ReplyErrors::Standard(539)},
    {"spacialDarts", ReplyErrors::Standard(465)},
    {"finishedGame", {533, {{1, 312}, {500, 313}}}},
    {"gameError"},
};
}  // namespace Rows
