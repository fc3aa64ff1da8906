#pragma once
#include <QVariantMap>
#include <compare>
#include <deque>
#include "game/framework/records/CustomScore.h"
#include "game/framework/records/RoundData.h"
#include "shell/GameTypes.h"

// One player's record of one game. All figures count the valid darts only.
class GameRecord {
public:
  explicit GameRecord(GAME_TYPE type = firstGame) : gameType(type) {}
  virtual ~GameRecord() = default;

  int GetRoundCount() const { return int(roundDatas.size()); }
  RoundData* GetRound(int index) { return index >= 0 && index < GetRoundCount() ? &roundDatas[index] : nullptr; }
  RoundData* GetLastRound() { return GetRound(GetRoundCount() - 1); }
  void AddRound(RoundData round) { roundDatas.push_back(std::move(round)); }
  void AddHit(HitPtr hit) { roundDatas.back().AddHit(std::move(hit)); }
  HitData* DoBounce();  // the newest valid dart becomes a miss; none if the round has no dart

  // Every valid dart, in the order thrown.
  auto ValidDarts() const { return roundDatas | std::views::transform(&RoundData::VaildHitDatas) | std::views::join; }

  int TotalScore() const;  // in 01 a busted turn counts nothing, although its darts keep their scores for an undo
  int TotalMarks() const;
  int TotalVaildHits() const;
  int TotalVaildRounds() const;  // up to the last one with a dart: who is out sits out the others
  float PPD() const;
  float MPR() const;
  float BPR() const;
  int BestFinishScore() const;
  int AwardCount(Award award) const;

  // Whether a dart has opened the game for a player with this in rule and bull value.
  bool HasInHit(RoundCondition rule, BULL bull) const;
  static int MultipleOf(const KeyMap& key, BULL bull);  // 1 to 3: a bull that always counts 50 is a double

  void InitCustomScores(const std::vector<CustomScore>& scores);  // of equal names the first is kept
  void InitCustomAwards(const std::vector<CustomAward>& awards);
  CustomScore DecidingScore() const;  // it decides the game, and is the big figure
  QString getCustomScoreValue(const QString& name) const;
  QString getCustomAwardValue(const QString& name) const;
  void setCustomScoreValue(const QString& name, const QString& value);  // a name that isn't listed sets nothing
  void setCustomAwardValue(const QString& name, const QString& value);

  // By score, then average, then number of darts.
  std::partial_ordering CompareTo(const GameRecord& other) const;

  // What is kept, told and shown of the player himself. The record of a team is that of both mates.
  const GameRecord& Own() const { return own ? *own : *this; }

  QString result(const UserInfo& player) const;  // as the server is told it, and the history reads it

  qint64 uid = 0;
  qint64 gameID = 0;
  GAME_TYPE gameType;
  QString gameTitle;
  QString gameName;
  std::deque<RoundData> roundDatas;  // a deque: a round stays where it is when the next is added
  AwardSet activeAwards = AwardSet::All();
  int scoreText = 0;  // as the game has set it
  std::vector<CustomScore> customScores;
  std::vector<CustomAward> customAwards;
  QString rankingView;  // named like a scene; the winner's is shown
  QString mark;         // a word that stands out in its row of the ranking
  QVariantMap details;  // what a game's own view needs besides
  int InitScore = 0;
  int CurScore = 0;
  int Award_Coin = 0;
  static constexpr double noPassTime = 2592000;
  double finishGamePassTime = noPassTime;  // on the turn clock, at the latest dart of a game that is played for time
  bool isShowMPR = false;
  bool isSave2DB = true;
  int place = 0;                          // in the ranking, from 0; sides that are level share it, and the next place stays empty
  bool IsDraw = false;                    // another side has the first place, too
  std::shared_ptr<const GameRecord> own;  // in a ranked team: with this player's darts alone
};

using RecordPtr = std::shared_ptr<GameRecord>;
using Records = std::vector<RecordPtr>;
