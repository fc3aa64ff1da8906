#include "shell/GameTypes.h"
#include <QMetaEnum>
#include "shell/GameTable.h"

namespace {
using enum GAME_TYPE;

constexpr const char* shortNames[] = {"301",       "501",     "701",    "901",   "1101",   "1301",      "1501",       "STCricket",
                                      "CutThroat", "NoScore", "Random", "Scram", "Hidden", "STCountup", "CriCountup", "Bull"};

struct Family {
  bool (*has)(GAME_TYPE);
  const char* title;
};

constexpr Family families[] = {
    {GameTypeExtends::isZeroOne, "Zero One"}, {GameTypeExtends::isCricket, "Cricket"},
    {GameTypeExtends::isCountUp, "Count Up"}, {GameTypeExtends::isBullHunter, "Bull Hunter"},
    {GameTypeExtends::isMatch, "Match"},      {GameTypeExtends::isPractice, "Practice"},
    {GameTypeExtends::isParty, "Party"},
};

const Family* FamilyOf(GAME_TYPE type) {
  const auto found = std::ranges::find_if(families, [&](const Family& family) { return family.has(type); });
  return found == std::end(families) ? nullptr : found;
}
}  // namespace

QString GameTypeExtends::shortName(GAME_TYPE t) { return t >= ZEROONE_301 && t <= BULLHUNTER_2550 ? shortNames[int(t)] : ""; }

QString GameTypeExtends::TitleName(GAME_TYPE t) {
  const Family* family = FamilyOf(t);
  return family ? family->title : "unknow";
}

int GameTypeExtends::TitleIndex(GAME_TYPE t) {
  const Family* family = FamilyOf(t);
  return family ? int(family - families) : 0;
}

QString GameTypeExtends::Name(GAME_TYPE t) { return QMetaEnum::fromType<GAME_TYPE>().valueToKey(int(t)); }

std::optional<GAME_TYPE> GameTypeExtends::FromName(const QString& name) {
  bool isKnown = false;
  const int value = QMetaEnum::fromType<GAME_TYPE>().keyToValue(qPrintable(name), &isKnown);
  return isKnown ? std::optional(GAME_TYPE(value)) : std::nullopt;
}

GameAllows GameTypeExtends::Allows(GAME_TYPE t) { return GameTable::Of(t).allows; }
