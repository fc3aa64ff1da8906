#include "shell/PartyTypes.h"
#include "shell/GameTable.h"

// clang-format off
constexpr const char* ruleTitles[]{
  "301 Game", "501 Game", "701 Game", "901 Game", "1101 Game", "1301 Game", "1501 Game",
  "Standard Cricket", "Cutthroat Cricket", "NoScore Cricket", "Random Cricket", "Scram Cricket", "Hidden Cricket",
  "Standard Count Up", "Cricket Count Up", "Bull Hunter 25/50", "Bull Hunter 50/50", "", "",
  "HalfIt", "Target", "Shanghai", "RoundAClock", "ShootOut", "Over",
  "LandMine", "Baseball", "3InLine", "Drink", "Casino",
};
// clang-format on

QString GameTypeHelper::GetGameNameByGameType(GAME_TYPE type) { return GameTable::Of(type).shortName; }

QString GameTypeHelper::GetRoundStartGameNameByGameType(GAME_TYPE type) {
  if (IsParty(type)) return "Party Game";
  if (IsPractice(type)) return "Practice Game";
  if (IsBullHunter(type)) return "BullHunter Game";
  if (IsCountUp(type)) return "CountUp Game";
  if (IsCricket(type)) return "Cricket Game";
  return IsZeroOne(type) ? "01 Game" : "";
}

QString GameTypeHelper::GetGameRuleByGameType(GAME_TYPE type) {
  return size_t(type) < std::size(ruleTitles) ? ruleTitles[int(type)] : "";
}
