/*
 * Keeps the other players of the lobby and turns each into a row of words and gauges. New players
 * wait in `unlisted` until ListTheNamed moves them to `listed`, the one list that views and
 * FindItem see. Rows are worked out on demand, so Refresh merely announces a change.
 */
#include "lobby/party/OnlineLobbyItemList.h"
#include "lobby/online/OnlineLobbyController.h"
#include "net/rooms/OnlineGames.h"
#include "party/protocol/Interfaces.h"
#include "party/protocol/OnlinePresets.h"
#include "players/Countries.h"
#include "players/PlayerNames.h"

namespace {

using Players = QList<OnlineLobbyItemList::Player>;

constexpr float highestRating = 1000;

qsizetype PlaceOf(const Players& players, const QUuid& id) {
  const auto found = std::ranges::find(players, id, &Data::IPlayer::Id);
  return found == players.end() ? -1 : found - players.begin();
}

// Of a share that a stranger has sent: it may be anything, or no number.
int Tenths(float share) { return share > 0 ? int(std::ceil(10 * std::min(share, 1.f))) : 0; }

// 0.33 gives 1, 0.5 gives 2 and 0.67 gives 3. Callers ask only for play above 0, which also keeps
// out NaN; that would fail both comparisons and come out as 3.
int PlayLevel(float play) { return play <= 0.33f ? 1 : play <= 0.66f ? 2 : 3; }

}  // namespace

QString OnlineLobbyItemList::GameWords(const Data::GameSetting& setting) {
  // The bull plays no part in the match, since BullWords shows it separately.
  for (const OnlinePreset& preset : onlinePresets)
    if (setting.GameType == preset.type && setting.InType == ROUND_IN_TYPE::OPEN && setting.OutType == preset.out)
      return OnlineGame{preset.type, RoundCondition(1 + int(preset.out))}.Words();
  return {};
}

QString OnlineLobbyItemList::BullWords(const Data::GameSetting& setting) {
  if (!GameTypeHelper::IsZeroOne(setting.GameType)) return {};
  return setting.Bull == BULL::TYPE5050 ? "50/50" : setting.Bull == BULL::TYPE2550 ? "25/50" : "";
}

Data::GameSetting OnlineLobbyItemList::SettingOf(const Data::IPlayer& player) {
  return {2, player.Type(), player.Bull(), player.InType(), player.OutType()};
}

void OnlineLobbyItemList::DeleteItem(const QUuid& id) {
  // Views don't know of the unlisted, so these go without a model signal.
  unlisted.removeIf([&](const Player& player) { return player->Id() == id; });
  const int row = int(PlaceOf(listed, id));
  if (row < 0) return;
  beginRemoveRows({}, row, row);
  listed.removeAt(row);
  endRemoveRows();
}

void OnlineLobbyItemList::ListTheNamed() {
  // The partition returns its second part, those with a name, in their old order: of A, B, C, D
  // with only B and D named, A and C stay and B, D are listed.
  const auto named = std::ranges::stable_partition(unlisted, [](const Player& player) { return player->Name().isEmpty(); });
  if (named.empty()) return;
  // The range is worked out before the move changes rowCount: with three rows and two newcomers it
  // is 3 to 4.
  beginInsertRows({}, rowCount(), rowCount() + int(named.size()) - 1);
  std::ranges::move(named, std::back_inserter(listed));
  unlisted.erase(named.begin(), named.end());
  endInsertRows();
}

void OnlineLobbyItemList::Refresh() {
  if (!listed.isEmpty()) emit dataChanged(index(0), index(rowCount() - 1));
}

// For an unknown id the place is -1, and value() then gives a null pointer.
OnlineLobbyItemList::Player OnlineLobbyItemList::FindItem(const QUuid& id) const { return listed.value(PlaceOf(listed, id)); }

// A service that keeps no rating, play or break reports 0.
QVariantMap OnlineLobbyItemList::RowOf(const Data::IPlayer& player) const {
  const Data::GameSetting setting = SettingOf(player);
  // The gauge is the share left by the ping, rounded up: a ping of 0.25 leaves 0.75 and shows 8,
  // and a ping of 1 or more shows 0.
  QVariantMap row = {{"id", player.Id().toString()},
                     {"name", PlayerNames::InOneLine(player.Name())},
                     {"country", Countries::Name(int(player.Location()))},
                     {"flag", Countries::Flag(int(player.Location()))},
                     {"game", GameWords(setting)},
                     {"bull", BullWords(setting)},
                     {"connection", Tenths(1 - player.Ping())}};
  // A value out of range leaves its key out altogether instead of putting in a 0.
  if (player.Rating() > 0 && player.Rating() < highestRating) row["rating"] = OnlineLobbyController::RatingText(player.Rating());
  if (player.Break() > 0) row["breaks"] = Tenths(player.Break());
  if (player.Play() > 0 && hasHearts) row["hearts"] = PlayLevel(player.Play());
  // Whole-number division turns the levels 1, 2 and 3 into 3, 6 and 10.
  if (player.Play() > 0 && !hasHearts) row["play"] = 10 * PlayLevel(player.Play()) / 3;
  return row;
}
