#pragma once
#include <QList>
#include <QUuid>
#include <optional>
#include "party/protocol/Nationality.h"
#include "party/protocol/PartyEnums.h"
#include "remoting/wire/RemoteFields.h"

// What the party's services and their clients send each other. Nothing here checks its contents. Fields that are 0 aren't
// sent, so no plain constructor may give a number another value.
namespace Data {

struct Account {
  QUuid Id;
  QString Name;
  REMOTE_FIELDS(Id, Name)
};

struct Background {
  QString Path = "";
  REMOTE_FIELDS(Path)
};

// One dart of a checkout suggestion.
struct Dart {
  int Group = 0;  // 1 to 20, or 25 for the bull
  int Muit = 0;   // 1 single, 2 double, 3 triple
  REMOTE_VALUE_FIELDS(Group, Muit)

  static Dart Build(int group, int mult) { return {group, mult}; }
  bool operator==(const Dart&) const = default;
};

// One dart that was thrown.
struct Record {
  Record() = default;
  explicit Record(const QUuid& thrower) : Id(thrower), Location(LOCATION::MISS) {}

  QUuid Id;
  LOCATION Location{};
  AWARD Award = AWARD::NONE;
  int Score = 0;
  int Round = 0;       // rounds finished with this dart: a round's last one carries the next number
  bool Crash = false;  // of a bust turn

  // Cricket only.
  CRICKET_SLOT_STATUS Status = CRICKET_SLOT_STATUS::CLOSE;
  int TotalMark = 0;  // the thrower's on this number, which can pass 3
  int HitMark = 0;    // the dart's own
  int ValidMark = 0;  // those that went towards his three

  REMOTE_FIELDS(Id, Location, Award, Score, Round, Crash, Status, TotalMark, HitMark, ValidMark)
  bool operator==(const Record&) const = default;
};

// One player's record of one game.
struct GameRecord {
  int Id = 0;
  GAME_TYPE Type = firstGame;
  GAME_RECORD_TYPE SourceType = GAME_RECORD_TYPE::LOCAL;
  QString UploadedAt;
  std::optional<QList<Record>> Records;
  bool IsWinner = false;
  bool IsFinished = false;
  quint8 Rank = 0;
  quint8 LOWTON = 0, HIGHTON = 0, TON80 = 0, HATTRICK = 0, WHITEHORSE = 0, THREEINABED = 0;
  quint8 MARK5 = 0, MARK6 = 0, MARK7 = 0, MARK8 = 0, MARK9 = 0, THREEINABLACK = 0;
  REMOTE_FIELDS(Id, Type, SourceType, UploadedAt, Records, IsWinner, IsFinished, Rank, LOWTON, HIGHTON, TON80, HATTRICK,
                WHITEHORSE, THREEINABED, MARK5, MARK6, MARK7, MARK8, MARK9, THREEINABLACK)
  bool operator==(const GameRecord&) const = default;
};

// One row of a ranking list.
struct GameRankingScores {
  QUuid Id;
  QString NickName;
  int ZeroOneGames = 0;
  float ZeroOnePPD = 0;
  int CountUpGames = 0;
  float CountUpPPD = 0;
  int CricketGames = 0;
  float CricketMPR = 0;
  int BullHunterGames = 0;
  float BullHunterBPR = 0;
  int Rank = 0;
  REMOTE_FIELDS(Id, NickName, ZeroOneGames, ZeroOnePPD, CountUpGames, CountUpPPD, CricketGames, CricketMPR, BullHunterGames,
                BullHunterBPR, Rank)
  bool operator==(const GameRankingScores&) const = default;
};

// What a player asks the lobby for.
struct GameSetting {
  int PlayerCount = 0;
  GAME_TYPE GameType = firstGame;
  BULL Bull = BULL::TYPE2550;
  ROUND_IN_TYPE InType = ROUND_IN_TYPE::OPEN;
  ROUND_OUT_TYPE OutType = ROUND_OUT_TYPE::OPEN;
  int PlayerYieldScore = 0;  // the handicap: taken off in 01, added in Count-Up
  REMOTE_FIELDS(PlayerCount, GameType, Bull, InType, OutType, PlayerYieldScore)

  static constexpr int GetRound() { return 3; }  // the darts of a turn
};

struct Profile {
  QUuid Id;
  QString FirstName = "";
  QString LastName = "";
  QString NickName = "";
  int BrithYear = 0;
  int BrithMonth = 0;
  int BrithDay = 0;
  QString Mail = "";
  NATIONALITY Nationality = NATIONALITY::Vyd;
  GENDER Gender = GENDER::MALE;
  GAME_RECORD_TYPE RecordsSorting = GAME_RECORD_TYPE::LOCAL;
  QByteArray Photo = "";
  QString Background = "";
  QString Animation;
  std::optional<GameRankingScores> GlobalRanking;
  std::optional<GameRankingScores> GlobalRankingSB;  // of games entered by hand
  REMOTE_FIELDS(Id, FirstName, LastName, NickName, BrithYear, BrithMonth, BrithDay, Mail, Nationality, Gender, RecordsSorting,
                Photo, Background, Animation, GlobalRanking, GlobalRankingSB)
  bool operator==(const Profile&) const = default;
};

struct Rank {
  QUuid Id;
  int Number = 0;  // 1 for the winner
  REMOTE_FIELDS(Id, Number)
  bool operator==(const Rank&) const = default;
};

struct RegisterRequest {
  QString Password = "";
  std::optional<Data::Profile> Profile;
  REMOTE_FIELDS(Password, Profile)
};

// Nobody sends these, but each has its number among the protocol's types.
struct MatchCondition {};
struct Property {};
struct NationDescriptionAttribute {
  QString Description;
  REMOTE_FIELDS(Description)
};

}  // namespace Data
