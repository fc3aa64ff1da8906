#pragma once
#include "engine/Script.h"
#include "game/framework/records/GameRecord.h"

// The records of the game being played, its ranking, and the rankings of a match's decided legs.
class GameRecordMGR : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GameRecordMGR);

public:
  void ResetGameRecord();                            // the legs stay
  bool AddGameRecord(qint64 uid, RecordPtr record);  // false if the uid has one
  GameRecord* GetGameRecord(qint64 uid) const;       // or none
  Records GetGameRecordsByIndex() const;             // in throwing order

  // Takes the records from best to worst, and gives out the places: sides that `isBetter` can't tell apart share one.
  using Order = std::function<bool(const GameRecord&, const GameRecord&)>;
  void SetRanking(Records ranked, const Order& isBetter);
  void TakeRankingBack(int keptLegs);             // the game goes on after all
  void Apart(const std::function<void()>& rank);  // what that does with the records is gone afterwards
  bool IsDrawn() const;                           // several sides share the first place: nobody has won, and nobody has lost
  QList<int> FirstPlayers() const;                // who has the first place, by their places in the throwing order

  void AddMultiGamesRecords() { multiGamesRecords.push_back(rankingRecords); }
  void ResetMultiGamesRecords() { multiGamesRecords.clear(); }
  int KeptLegs() const { return int(multiGamesRecords.size()); }
  const Records* GetRankingListOfMultiGames(int gameIndex) const;
  int WinningSideOf(int leg) const;             // 0 is the side that now throws first; -1 if the leg isn't kept
  std::array<int, 2> GetVSofMatchGame() const;  // legs won by the side that now throws first, and by the other
  bool isGameOverOfMatchGame() const;

  Records rankingRecords;      // the best first; their `place` says who has won
  bool game_finished = false;  // the last game was played to its end

private:
  Records records;
  std::vector<Records> multiGamesRecords;
};
