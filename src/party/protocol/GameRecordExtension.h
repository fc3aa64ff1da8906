#pragma once
#include <span>
#include "party/protocol/Records.h"

namespace Data {

// A player's figures, over one game or a list of them. A game without its Records is an error.
struct GameRecordExtension {
  class Games : public std::span<const GameRecord> {
  public:
    Games(const GameRecord& game) : span(&game, 1) {}
    Games(const QList<GameRecord>& games) : span(games.constData(), games.size()) {}
  };

  static int TotalScore(Games games);
  static int TotalMark(Games games);
  static int TotalBull(Games games);  // 2 for a dart of 50 points, 1 for one of 25
  static int TotalWin(Games games);
  static int GetRound(Games games);  // turns begun; at least one for each game
  static float PPD(Games games);
  static float MPR(Games games);
  static float BPR(Games games);

  static bool IsUndecided(const GameRecord& game);  // he came first without a win: others were level with him, or he was alone
  static int BestFinish(const GameRecord& game);    // the points of his last turn, whichever end of the list that is
  static int Checkout(const GameRecord& game);      // the same if it has brought him to 0 in 01, else 0
};

}  // namespace Data
