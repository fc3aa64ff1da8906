/*
 * Lists the games offered for online play and writes a picked one into the global choices, with
 * what they all share: two players, remote clients, online records and an open start.
 */
#pragma once
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"

// The games that are played online on the party path.
struct OnlinePreset {
  GAME_TYPE type;
  // An entry that leaves this out, such as Cricket, plays with OPEN.
  ROUND_OUT_TYPE out = ROUND_OUT_TYPE::OPEN;

  void Choose(BULL bull) const {
    GlobalValues& chosen = GlobalData::Get();
    chosen.ChoosePartyGame(type, PLAYER_TYPE::TWO);
    chosen.GlobalClientMode = CLIENT_MODE::REMOTING;
    chosen.gameRecordType = GAME_RECORD_TYPE::ONLINE;
    chosen.RoundIn = ROUND_IN_TYPE::OPEN;
    chosen.RoundOut = out;
    chosen.SetBull(bull);
  }
};

constexpr OnlinePreset onlinePresets[] = {
    {GAME_TYPE::ZEROONE_501},       {GAME_TYPE::ZEROONE_501, ROUND_OUT_TYPE::DOUBLE},
    {GAME_TYPE::ZEROONE_701},       {GAME_TYPE::ZEROONE_701, ROUND_OUT_TYPE::MASTER},
    {GAME_TYPE::CRICKET_STCRICKET},
};
