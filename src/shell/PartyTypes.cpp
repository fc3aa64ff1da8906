#include "shell/PartyTypes.h"
#include "shell/GameTypeList.h"

namespace {

// In no language, in the order of GAME_TYPE. Nothing on the screen says them, and a new game has none.
struct Names {
  const char* name;
  const char* rule;
};
constexpr Names names[] = {{"301", "301 Game"},
                           {"501", "501 Game"},
                           {"701", "701 Game"},
                           {"901", "901 Game"},
                           {"1101", "1101 Game"},
                           {"1301", "1301 Game"},
                           {"1501", "1501 Game"},
                           {"STCricket", "Standard Cricket"},
                           {"CutThroat", "Cutthroat Cricket"},
                           {"NoScore", "NoScore Cricket"},
                           {"Random", "Random Cricket"},
                           {"Scram", "Scram Cricket"},
                           {"Hidden", "Hidden Cricket"},
                           {"StCountup", "Standard Count Up"},
                           {"CriCountup", "Cricket Count Up"},
                           {"Bull Hunter", "Bull Hunter 25/50"},
                           {"Bull Hunter", "Bull Hunter 50/50"},
                           {"No Setting Type", ""},
                           {"Option", ""},
                           {"HalfIt", "HalfIt"},
                           {"Target", "Target"},
                           {"Shanghai", "Shanghai"},
                           {"RoundAClock", "RoundAClock"},
                           {"ShootOut", "ShootOut"},
                           {"Over", "Over"},
                           {"LandMine", "LandMine"},
                           {"Baseball", "Baseball"},
                           {"3InLine", "3InLine"},
                           {"Drink", "Drink"},
                           {"Casino", "Casino"}};

bool IsOfPartyPath(GAME_TYPE type) { return size_t(type) < std::size(names); }

Names NamesOf(GAME_TYPE type) { return IsOfPartyPath(type) ? names[int(type)] : Names{"No Setting Type", ""}; }

}  // namespace

bool GameTypeHelper::IsZeroOne(GAME_TYPE type) { return GameTypeExtends::isZeroOne(type); }
bool GameTypeHelper::IsCricket(GAME_TYPE type) { return GameTypeExtends::isCricket(type); }
bool GameTypeHelper::IsCountUp(GAME_TYPE type) { return IsOfPartyPath(type) && GameTypeExtends::isCountUp(type); }
bool GameTypeHelper::IsBullHunter(GAME_TYPE type) { return GameTypeExtends::isBullHunter(type); }
bool GameTypeHelper::IsPractice(GAME_TYPE type) { return IsOfPartyPath(type) && GameTypeExtends::isPractice(type); }
bool GameTypeHelper::IsParty(GAME_TYPE type) { return IsOfPartyPath(type) && GameTypeExtends::isParty(type); }
bool GameTypeHelper::HasPartyRule(GAME_TYPE type) {
  return IsZeroOne(type) || type == GAME_TYPE::CRICKET_STCRICKET || IsCountUp(type) || IsBullHunter(type);
}

QString GameTypeHelper::GetGameNameByGameType(GAME_TYPE type) { return NamesOf(type).name; }
QString GameTypeHelper::GetGameRuleByGameType(GAME_TYPE type) { return NamesOf(type).rule; }

QString GameTypeHelper::GetRoundStartGameNameByGameType(GAME_TYPE type) {
  if (IsParty(type)) return "Party Game";
  if (IsPractice(type)) return "Practice Game";
  if (IsBullHunter(type)) return "BullHunter Game";
  if (IsCountUp(type)) return "CountUp Game";
  if (IsCricket(type)) return "Cricket Game";
  return IsZeroOne(type) ? "01 Game" : "";
}
