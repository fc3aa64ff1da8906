/*
 * Holds the players in two lists that share the same objects: players by seat, orderPlayers by
 * throwing order. Both are filled together in AddGamePlayer; drawing and swapping then move only
 * orderPlayers, so seats stay put. Turns, sides and colors are worked out from the index in
 * orderPlayers, and records are found through the player's uid.
 */
#include "engine/Random.h"
#include "game/framework/GameBase.h"
#include "game/framework/records/GameRecordMGR.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"

// Any index out of range gives null, so the -1 of getPlayerIndexByUid can be passed straight on.
// The list keeps ownership.
static GamePlayer* At(const GameMGR::Players& players, int index) {
  return index >= 0 && index < int(players.size()) ? players[index].get() : nullptr;
}

GamePlayer* GameMGR::getOrderPlayer(int index) const { return At(orderPlayers, index); }
GamePlayer* GameMGR::getPlayer(int seat) const { return At(players, seat); }

int GameMGR::getPlayerIndexByUid(qint64 uid) const {
  auto found = std::ranges::find(orderPlayers, uid, &GamePlayer::uid);
  return found == orderPlayers.end() ? -1 : int(found - orderPlayers.begin());
}

int GameMGR::ColorOf(int index) const {
  const GamePlayer* player = getOrderPlayer(index);
  if (gameParam.isMatchGame && player && player->matchColor >= 0) return player->matchColor;
  // Two against two uses 0 for indices 0 and 1, and 3 for indices 2 and 3; otherwise the index
  // itself is the color.
  return is2v2() ? 3 * SideOf(index) : index;
}

// The first leg fixes the colors by throwing order. In later legs ColorOf returns the kept ones,
// so a swap doesn't change them.
void GameMGR::KeepMatchColors() {
  std::vector<int> colors;
  for (int index = 0; index < GetGamePlayerCount(); ++index) colors.push_back(ColorOf(index));
  for (int index = 0; index < GetGamePlayerCount(); ++index) orderPlayers[index]->matchColor = colors[index];
}

qint64 GameMGR::curGameUID() const { return curOrderPlayer() ? curOrderPlayer()->uid() : 0; }

int GameMGR::ThrowerOf(int side, int round) const {
  if (!is2v2()) return side;
  const int before = GetCurGame() ? GetCurGame()->roundsBefore : 0;
  // Partners alternate by round: side 1 in round 3 gives 2 + 1 = 3. With one round before the game
  // it is 2, so the change of thrower carries on from there.
  return 2 * side + (before + round) % 2;
}

bool GameMGR::IsMainUsersTurn() const { return curGameUID() == UserMGR::Inst()->mainUser()->uid; }

bool GameMGR::isFullOnlinePlayers() const {
  return orderPlayers.size() > 1 && std::ranges::all_of(orderPlayers, [](const auto& player) { return player->uid() > 0; });
}

GameRecord* GameMGR::RecordOf(int index) const {
  const GamePlayer* player = getOrderPlayer(index);
  return player ? GameRecordMGR::Inst()->GetGameRecord(player->uid()) : nullptr;
}

void GameMGR::ReserGamePlayer() {
  players.clear();
  orderPlayers.clear();
}

bool GameMGR::AddGamePlayer(UserPtr user, std::shared_ptr<PlayerGameSetting> setting) {
  if (!user) return false;
  // Replaces the user's own setting, and has to happen before user is moved away. Without one
  // given, the user's stays.
  if (setting) user->setting = std::move(setting);
  players.push_back(std::make_shared<GamePlayer>(std::move(user)));
  orderPlayers.push_back(players.back());
  return true;
}

void GameMGR::RemovePlayer(qint64 uid) {
  for (Players* list : {&players, &orderPlayers}) std::erase_if(*list, [&](const auto& player) { return player->uid() == uid; });
}

void GameMGR::MakeGamePlayers() {
  ReserGamePlayer();
  if (isOnlineMode() || gameMode() == GAME_MODE::VYD_TEAM) return;  // their players come from the room
  for (int seat = 0; seat < gameParam.PlayerCount(); ++seat)
    AddGamePlayer(UserMGR::Inst()->GetPlayUser(seat), gameParam.playerSettings[seat]);
  // A guest has two records, as a local and as a party user: the one that sat out missed his last games.
  for (const auto& player : players)
    if (player->uid() < 0) UserFile::Inst()->LoadUserInfo(*player->userInfo);
}

void GameMGR::DismissRobots() {
  for (const auto& player : players) player->userInfo->isAI = false;
}

bool GameMGR::OrderGamePlayer() {
  // An even chance to swap the teams; the throwing order inside each team stays.
  if (is2v2()) return Random::Below(2) == 1 && SwitchGamePlayer(0, 2);
  const Players before = orderPlayers;
  Random::Shuffle(orderPlayers);
  // A shuffle may end in the order it began with, hence the comparison.
  return orderPlayers != before;
}

// In two against two, index ^ 1 is the partner: swapping 0 and 2 also swaps 1 and 3, and swapping
// 0 and 3 also swaps 1 and 2. Inside a team, 0 and 1 simply change places. An equal or unknown
// index changes nothing and gives false.
bool GameMGR::SwitchGamePlayer(int sourceIndex, int targetIndex) {
  if (sourceIndex == targetIndex || !getOrderPlayer(sourceIndex) || !getOrderPlayer(targetIndex)) return false;
  std::swap(orderPlayers[sourceIndex], orderPlayers[targetIndex]);
  // Who goes over to the other team's place takes his partner along.
  if (is2v2() && GetGamePlayerCount() == 4 && SideOf(sourceIndex) != SideOf(targetIndex))
    std::swap(orderPlayers[sourceIndex ^ 1], orderPlayers[targetIndex ^ 1]);
  return true;
}
