#include "game/setup/rules/OtherGameSettingController.h"
#include "shell/LocalizationHelper.h"

namespace {
using enum GAME_TYPE;
using enum Difficulty;

enum TextId { normal = 1077, hard = 1078, classic = 1099, easy = 1100, medium = 1101, backwards = 1129 };

struct Choice {
  GAME_TYPE type;
  Difficulty difficulty;
  TextId label;
};

// A game plays a difficulty that isn't listed for it like its first.
constexpr Choice choices[] = {
    {PRACTICE_SHANGHAI, NONE, classic},     {PRACTICE_SHANGHAI, EASY, easy},
    {PRACTICE_SHANGHAI, MIDDLE, medium},    {PRACTICE_SHANGHAI, HARD, hard},
    {PRACTICE_ROUNDACLOCK, NONE, normal},   {PRACTICE_ROUNDACLOCK, MIDDLE, backwards},
    {PRACTICE_RANDOM_CHECKOUT, EASY, easy}, {PRACTICE_RANDOM_CHECKOUT, MIDDLE, medium},
    {PRACTICE_RANDOM_CHECKOUT, HARD, hard}, {PARTY_LANDMINE, EASY, easy},
    {PARTY_LANDMINE, MIDDLE, medium},       {PARTY_LANDMINE, HARD, hard},
    {PARTY_SHOOTING_FRISBEE, NONE, normal}, {PARTY_SHOOTING_FRISBEE, HARD, hard},
    {PARTY_SUPER_BULL, NONE, normal},       {PARTY_SUPER_BULL, EASY, easy},
};

bool HasBull(GAME_TYPE type) {
  return GameTypeExtends::isBullHunter(type) || type == PRACTICE_RANDOM_CHECKOUT ||
         GameTypeExtends::Name(type).contains("countup", Qt::CaseInsensitive);
}
}  // namespace

bool OtherGameSettingController::Open() {
  offered.clear();
  QStringList labels;
  for (const Choice& choice : choices) {
    if (choice.type != GameType()) continue;
    offered << choice.difficulty;
    labels << LocalizationHelper::Text(choice.label);
  }
  difficulties = labels;
  difficulty = std::max(0, int(offered.indexOf(Param().gameDifficulty)));
  hasBull = HasBull(GameType());
  isBull50 = GlobalGameSetting::Get().singleBullScore_50;
  return hasBull || !offered.isEmpty();
}

void OtherGameSettingController::SetGameDifficult(int index) {
  Param().gameDifficulty = offered.value(index, NONE);
  difficulty = index;
}

void OtherGameSettingController::SetBull(bool counts50) { isBull50 = GlobalGameSetting::Get().singleBullScore_50 = counts50; }
