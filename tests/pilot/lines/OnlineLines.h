#pragma once
#include <QMap>
#include "shell/GameTypes.h"

// For the `game` line: signs Ann in if nobody is, makes a room, and invites the peers ("Bob", or "Bob,Cy,Di"), who accept.
// Of the settings it knows `out` and `bull`.
void StartOnlineGame(GAME_TYPE type, const QString& peers, QMap<QString, QString> settings, bool keepsIntro);

void SignInAsAnn();
