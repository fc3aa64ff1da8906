/*
 * Turns game types into fixed names and families. Names come from tables indexed by an enum's
 * value, so the order of a table is part of its meaning, and a value beyond its end gets a default
 * text. The family tests ask GameTable instead, and the title of the round's start comes from a
 * chain of tests.
 */
#include "diagnostics/uncalled/GameTypeNames.h"
#include "shell/GameTable.h"

namespace {

using namespace GameFamilies;

Family FamilyOf(GAME_TYPE t) { return GameTable::Of(t).family; }

// In the order of GAME_TYPE.
struct Names {
  const char* name;
  const char* rule;
};
// The value of GAME_TYPE is the index, so 1 gives "501" and "501 Game". A row put in or taken out
// in the middle shifts the names of all later types. The length matters as well, since
// IsOfPartyPath takes it as the limit.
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

// As size_t a negative value becomes huge, so one comparison guards both ends. With the table's 30
// rows, 29 passes, and 30 and -1 don't.
bool IsOfPartyPath(GAME_TYPE type) { return size_t(type) < std::size(names); }

Names NamesOf(GAME_TYPE type) { return IsOfPartyPath(type) ? names[int(type)] : Names{"No Setting Type", ""}; }

}  // namespace

bool Uncalled::isAppBasketball_ScoreByTime(GAME_TYPE t) { return FamilyOf(t) == ByTime; }
bool Uncalled::isAppBasketball_CountUp(GAME_TYPE t) { return FamilyOf(t) == Baskets; }
bool Uncalled::isAppBasketball_3Point(GAME_TYPE t) { return FamilyOf(t) == ThreePoint; }
bool Uncalled::isAppBasketball_Target(GAME_TYPE t) { return FamilyOf(t) == Balls; }
bool Uncalled::isAppBasketball_Shootout(GAME_TYPE t) { return FamilyOf(t) == Shootout; }

QString Uncalled::shortName(GAME_TYPE t) {
  // The 16 names cover the values 0 to 15, and later types get an empty text. Some spellings
  // differ from those in `names`, so the two tables can't stand in for each other.
  constexpr const char* shortNames[] = {"301",    "501",       "701",        "901",     "1101",   "1301",
                                        "1501",   "STCricket", "CutThroat",  "NoScore", "Random", "Scram",
                                        "Hidden", "STCountup", "CriCountup", "Bull"};
  return size_t(t) < std::size(shortNames) ? shortNames[int(t)] : "";
}

QString Uncalled::TitleName(GAME_TYPE t) {
  // Indexed by the family, not by the type: the seven titles must follow the order of Family.
  constexpr const char* titles[] = {"Zero One", "Cricket", "Count Up", "Bull Hunter", "Match", "Practice", "Party"};
  return size_t(FamilyOf(t)) < std::size(titles) ? titles[FamilyOf(t)] : "unknow";
}

// The range is tested first, so a type beyond the table is neither practice nor party here,
// whatever GameTypeExtends says of it.
bool Uncalled::IsPractice(GAME_TYPE type) { return IsOfPartyPath(type) && GameTypeExtends::isPractice(type); }
bool Uncalled::IsParty(GAME_TYPE type) { return IsOfPartyPath(type) && GameTypeExtends::isParty(type); }
QString Uncalled::GetGameNameByGameType(GAME_TYPE type) { return NamesOf(type).name; }
QString Uncalled::GetGameRuleByGameType(GAME_TYPE type) { return NamesOf(type).rule; }

QString Uncalled::GetRoundStartGameNameByGameType(GAME_TYPE type) {
  // The first test that holds decides, so party and practice go before the families of darts.
  if (IsParty(type)) return "Party Game";
  if (IsPractice(type)) return "Practice Game";
  if (GameTypeHelper::IsBullHunter(type)) return "BullHunter Game";
  if (GameTypeHelper::IsCountUp(type)) return "CountUp Game";
  if (GameTypeHelper::IsCricket(type)) return "Cricket Game";
  return GameTypeHelper::IsZeroOne(type) ? "01 Game" : "";
}

int Uncalled::ConvertIMatchLegsToInt(GlobalValues::I_Match_Legs legs) {
  using enum GlobalValues::I_Match_Legs;
  // Gives the odd numbers in turn: within the range, a value of 1 gives 3 and a value of 3 gives
  // 7. Anything outside the range counts as a single leg.
  return legs >= Legs1 && legs <= Legs21 ? 2 * int(legs) + 1 : 1;
}
