#pragma once
#include "server/GameServer.h"

// Each teaches the server the messages of one subject.
namespace Rig {

void LearnSignIn(GameServer& server);
void LearnServices(GameServer& server);

QJsonObject SignInReply(const Account& account, int loginType);

}  // namespace Rig
