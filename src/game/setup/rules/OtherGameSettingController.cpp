#include "game/setup/rules/OtherGameSettingController.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"

namespace {
using enum GAME_TYPE;
using enum Difficulty;

enum TextId {
  normal = 1077,
  hard = 1078,
  from = 1087,
  backwards = 1129,
  clockwise = 1426,
  oneDart,
  twoDarts,
  threeDarts,
  mines = 1676,
  innerSingle
};

struct Choice {
  GAME_TYPE type;
  Difficulty difficulty;
  TextId label;
  int number = 0;  // for a label that names one
};

// A game plays a difficulty that isn't listed for it like its first.
constexpr Choice choices[] = {
    {BULLHUNTER_2550, NONE, normal},
    {BULLHUNTER_2550, HARD, hard},
    {BULLHUNTER_5050, NONE, normal},
    {BULLHUNTER_5050, HARD, hard},
    {PRACTICE_SHANGHAI, NONE, from, 1},
    {PRACTICE_SHANGHAI, EASY, from, 5},
    {PRACTICE_SHANGHAI, MIDDLE, from, 10},
    {PRACTICE_SHANGHAI, HARD, from, 15},
    {PRACTICE_ROUNDACLOCK, NONE, clockwise},
    {PRACTICE_ROUNDACLOCK, MIDDLE, backwards},
    {PRACTICE_RANDOM_CHECKOUT, EASY, oneDart},
    {PRACTICE_RANDOM_CHECKOUT, MIDDLE, twoDarts},
    {PRACTICE_RANDOM_CHECKOUT, HARD, threeDarts},
    {PARTY_LANDMINE, EASY, mines, 10},
    {PARTY_LANDMINE, MIDDLE, mines, 20},
    {PARTY_LANDMINE, HARD, mines, 30},
    {PARTY_SHOOTING_FRISBEE, NONE, normal},
    {PARTY_SHOOTING_FRISBEE, HARD, hard},
    {PARTY_SUPER_BULL, NONE, innerSingle, 50},
    {PARTY_SUPER_BULL, EASY, innerSingle, 25},
};

bool HasBull(GAME_TYPE type) {
  return type == PRACTICE_RANDOM_CHECKOUT || GameTypeExtends::Name(type).contains("countup", Qt::CaseInsensitive);
}
}  // namespace

bool OtherGameSettingController::Open() {
  offered.clear();
  QStringList labels;
  for (const Choice& choice : choices) {
    if (choice.type != GameType()) continue;
    offered << choice.difficulty;
    labels << LocalizationHelper::Text(choice.label, {QString::number(choice.number)});
  }
  difficulties = labels;
  difficulty = std::max(0, int(offered.indexOf(Param().gameDifficulty)));
  hasBull = HasBull(GameType());
  isBull50 = GlobalGameSetting::Get().singleBullScore_50();
  return hasBull || !offered.isEmpty();
}

void OtherGameSettingController::SetGameDifficult(int index) {
  Param().gameDifficulty = offered.value(index, NONE);
  difficulty = index;
}

void OtherGameSettingController::SetBull(bool counts50) {
  GlobalGameSetting::Get().SetSingleBull50(counts50);
  isBull50 = counts50;
}
