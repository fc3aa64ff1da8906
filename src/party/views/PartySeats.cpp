/*
 * Tells how the players of a party are named, coloured and grouped into sides, and which start
 * score and rules belong to a seat. Answers are worked out on each call from GlobalData and
 * PartySlots, so they follow a change of settings at once. Seats count from 0, and SideOf maps
 * them to sides; the test for a draw and the match colours build on it.
 */
#include "party/views/PartySeats.h"
#include "game/setup/seats/Seats.h"
#include "party/protocol/PartySlots.h"
#include "players/Countries.h"
#include "players/GameSettings.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr int secondTeamsColor = 3;

bool IsTeams() { return GlobalData::Get().PlayerType == PLAYER_TYPE::TWO_VS_TWO; }

QString RulesOf(int seat) {
  const GAME_TYPE type = GlobalData::Get().GameType;
  if (!PartySeats::HasInAndOut()) return {};
  const LocalPlayerInfomation& rules = *PartySlots::FindLocalPlayerInfomation(seat);
  // The account's types start one lower than RoundCondition, hence the 1 added to each.
  const QString words = Seats::InWords({.roundIN = RoundCondition(1 + int(rules.RoundInType)),
                                        .roundOUT = RoundCondition(1 + int(rules.RoundOutType)),
                                        .points = rules.Handicap(type) > 0 ? PartySeats::StartScore(seat) : 0},
                                       type);
  return words.isEmpty() ? LocalizationHelper::Text(Texts::openInAndOut) : words;
}

}  // namespace

QVariantMap PartySeats::Shown(const PlayerInfomation& player, std::optional<int> seat, int place) {
  QStringList words = {Countries::Name(int(player.Profile().Nationality)), seat ? RulesOf(*seat) : QString()};
  // Empty parts are dropped before joining, so a player without a country name or rules gets no
  // stray separator.
  words.removeAll(QString());
  return {{"name", player.Profile().NickName}, {"photo", player.Picture()}, {"rules", words.join(" · ")}, {"place", place}};
}

bool PartySeats::IsSelf(const PlayerInfomation& player) { return GlobalData::Get().IsOnlineParty() && player.Index == 0; }

QString PartySeats::NameOf(const PlayerInfomation& player) {
  const QString& name = player.Profile().NickName;
  return IsSelf(player) ? QStringLiteral("%1 (%2)").arg(name, LocalizationHelper::Text(Texts::you)) : name;
}

// In teams seats 0 and 1 are side 0, and 2 and 3 are side 1.
int PartySeats::SideOf(int seat) { return IsTeams() ? seat / 2 : seat; }

bool PartySeats::IsDraw(const QList<int>& firstSeats) {
  // In teams, seats 0 and 1 both first are no draw, but 1 and 2 are. For an empty list the test
  // never runs, so first() is not reached and the answer is false.
  return std::ranges::any_of(firstSeats, [&](int seat) { return SideOf(seat) != SideOf(firstSeats.first()); });
}

int PartySeats::ColorOf(const PlayerInfomation& player, int place) {
  // In a match the colour goes by the side, so it stays the same when another throw order changes
  // the places.
  return IsMatch() ? MatchColorOf(SideOf(player.Index)) : place;
}

// The second team gets colour 3 rather than 1.
int PartySeats::MatchColorOf(int side) { return IsTeams() ? side * secondTeamsColor : side; }

bool PartySeats::IsMatch() { return !GlobalData::Get().IMatchGameTypeList.isEmpty() && !GlobalData::Get().IsOnlineParty(); }

bool PartySeats::HasInAndOut() {
  const GAME_TYPE type = GlobalData::Get().GameType;
  return GameTypeHelper::IsZeroOne(type) || type == GAME_TYPE::COUNTUP_STANDARD;
}

int PartySeats::StartScore(int seat) {
  const GAME_TYPE type = GlobalData::Get().GameType;
  const int handicap = PartySlots::FindLocalPlayerInfomation(seat)->Handicap(type);
  // A handicap shortens an 01 game but is a head start in count-up: 100 turns 501 into 401, while
  // count-up begins at 100.
  return GameTypeHelper::IsZeroOne(type) ? GameTypeExtends::ZeroOneScore(type) - handicap : handicap;
}

QString PartySeats::GameName() { return LocalizationHelper::GameName(GlobalData::Get().GameType); }
