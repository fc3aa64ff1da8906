/*
 * Keeps two fixed tables of games, one for darts and one for basketball, and translates the
 * server's numbers into entries and words. The edition decides which table is searched, and a
 * lookup returns a pointer into that table, so nobody has to free it.
 */
#include "net/rooms/OnlineGames.h"
#include "shell/AppMode.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

using enum GAME_TYPE;
using enum RoundCondition;

constexpr OnlineGame darts[] = {{ZEROONE_501}, {ZEROONE_501, DOUBLE}, {ZEROONE_701}, {ZEROONE_701, MASTER}, {CRICKET_STCRICKET}};
constexpr OnlineGame basketball[] = {{APP_Basketball_ScoreByTime_60S},
                                     {APP_Basketball_CountUp_60S},
                                     {APP_Basketball_3Point_60S},
                                     {APP_Basketball_Target_20Ball},
                                     {APP_Basketball_Shootout_60S}};

}  // namespace

std::span<const OnlineGame> OnlineGame::Offered() { return AppMode::IsBasketball() ? basketball : darts; }

const OnlineGame* OnlineGame::Find(int select, int out) {
  // The server's number is the enum's value plus one. The first entry of the type stays unless a
  // later one has the wanted out rule as well: 701 with MASTER first meets the open 701, then
  // replaces it with the second.
  const OnlineGame* found = nullptr;
  for (const OnlineGame& game : Offered())
    if (int(game.type) + 1 == select && (!found || int(game.out) == out)) found = &game;
  return found;
}

QString OnlineGame::BullWords(const OnlineGame* game, int bull) {
  if (AppMode::IsBasketball() || (game && GameTypeExtends::isCricket(game->type))) return {};
  return bull == 1 ? "25/50" : bull == 2 ? "50/50" : "";
}

QString OnlineGame::Name() const { return LocalizationHelper::GameName(type); }

QString OnlineGame::Rule() const {
  return out == OPEN ? QString() : LocalizationHelper::Text(out == DOUBLE ? Texts::doubleOut : Texts::masterOut);
}

QString OnlineGame::Words() const { return (Name() + ' ' + Rule()).trimmed(); }
