#pragma once
#include "game/framework/records/GameRecord.h"

// Questions about the running game, its records and its ranking. Nothing in the app calls these.
namespace Uncalled {
GameRecord* GetCurGameRecord();     // the thrower's, or none
bool CheckPlayersFinishedGame();    // all but one have finished
QList<int> rankingForPlayer1234();  // where each player stands in rankingRecords, in throwing order

bool isFinished(const GameRecord& record);
bool RemoveLastRound(GameRecord& record);
QString GetGameTitle(const GameRecord& record);

// Asks whether somebody who would like to join the running game may.
void OnRecvRequestAddPartyUser(const QString& name, GAME_TYPE gameType, std::function<void(bool agrees)> answered);
}  // namespace Uncalled
