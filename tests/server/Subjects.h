#pragma once
#include "server/GameServer.h"

// Each teaches the server the messages of one subject.
namespace Rig {

void LearnSignIn(GameServer& server);
void LearnServices(GameServer& server);
void LearnAccounts(GameServer& server);
void LearnOutsidePages(GameServer& server);
void LearnPartners(GameServer& server);
void LearnRooms(GameServer& server);
void LearnLobby(GameServer& server);
void LearnResults(GameServer& server);
void LearnFigures(GameServer& server);
void LearnProfiles(GameServer& server);

QJsonObject SignInReply(const Account& account, int loginType);

// Registration and profile form have the same members and codes. `own` is the account that is edited.
int FormFault(Records& records, const QJsonObject& form, const Account* own);
void TakeForm(Account& account, const QJsonObject& form);

void MakePartners(GameServer& server, Account& one, Account& other);  // and tells both
void EndPartnership(GameServer& server, Account& one, Account& other);
void TellPresence(GameServer& server, qint64 uid);  // to his partners

QJsonObject Averages(const Records& records, qint64 uid);  // "PPD", "MPR" and "Rating"

}  // namespace Rig
