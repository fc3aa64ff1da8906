/*
 * Copies the order, scores and settings of the running game into plain values, so that a reader
 * needs no GameMGR.
 */
#include "gamebox/ShownGame.h"
#include "game/framework/GameMGR.h"
#include "game/framework/records/GameRecord.h"

ShownGame ShownGame::Read() {
  const GameMGR& manager = *GameMGR::Inst();
  ShownGame game;
  game.thrower = manager.curOrderPlayerIndex();
  for (int index = 0; index < manager.GetGamePlayerCount(); ++index) {
    const GameRecord* record = manager.RecordOf(index);
    // Stops at the first missing record instead of skipping it, so that the positions in players
    // stay the indexes that thrower refers to.
    if (!record) break;
    game.players.append({.uid = record->uid,
                         .side = manager.SideOf(index),
                         .startScore = record->InitScore,
                         .score = record->CurScore,
                         .setting = manager.getOrderPlayer(index)->setting()});
  }
  return game;
}

ShownGame::Averages ShownGame::ReadThrowersAverages() {
  const GameRecord* record = GameMGR::Inst()->curGameRecord();
  return record ? Averages{record->TotalVaildHits(), record->PPD(), record->MPR(), record->BPR()} : Averages();
}
