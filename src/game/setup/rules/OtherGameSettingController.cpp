#include "game/setup/rules/OtherGameSettingController.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {
using enum GAME_TYPE;
using enum Difficulty;

struct Choice {
  GAME_TYPE type;
  Difficulty difficulty;
  int label;
  int number = 0;  // for a label that names one
};

// A game plays a difficulty that isn't listed for it like its first.
constexpr Choice choices[] = {
    {BULLHUNTER_2550, NONE, Texts::normalDifficulty},
    {BULLHUNTER_2550, HARD, Texts::hardDifficulty},
    {BULLHUNTER_5050, NONE, Texts::normalDifficulty},
    {BULLHUNTER_5050, HARD, Texts::hardDifficulty},
    {PRACTICE_SHANGHAI, NONE, Texts::fromNumber, 1},
    {PRACTICE_SHANGHAI, EASY, Texts::fromNumber, 5},
    {PRACTICE_SHANGHAI, MIDDLE, Texts::fromNumber, 10},
    {PRACTICE_SHANGHAI, HARD, Texts::fromNumber, 15},
    {PRACTICE_ROUNDACLOCK, NONE, Texts::clockwise},
    {PRACTICE_ROUNDACLOCK, MIDDLE, Texts::backwards},
    {PRACTICE_RANDOM_CHECKOUT, EASY, Texts::oneDart},
    {PRACTICE_RANDOM_CHECKOUT, MIDDLE, Texts::twoDarts},
    {PRACTICE_RANDOM_CHECKOUT, HARD, Texts::threeDarts},
    {PARTY_LANDMINE, EASY, Texts::minesOf, 10},
    {PARTY_LANDMINE, MIDDLE, Texts::minesOf, 20},
    {PARTY_LANDMINE, HARD, Texts::minesOf, 30},
    {PARTY_SHOOTING_FRISBEE, NONE, Texts::normalDifficulty},
    {PARTY_SHOOTING_FRISBEE, HARD, Texts::hardDifficulty},
    {PARTY_SUPER_BULL, NONE, Texts::innerSingleOf, 50},
    {PARTY_SUPER_BULL, EASY, Texts::innerSingleOf, 25},
};

// The drinking series draws how hard its Random Checkout is.
bool IsDrawn(const Choice& choice, const CreateGameParam& param) {
  return param.isDrinkGame && choice.type == PRACTICE_RANDOM_CHECKOUT;
}

bool HasBull(GAME_TYPE type) {
  return type == PRACTICE_RANDOM_CHECKOUT || GameTypeExtends::Name(type).contains("countup", Qt::CaseInsensitive);
}
}  // namespace

bool OtherGameSettingController::Open() {
  offered.clear();
  QStringList labels;
  bool haveLevels = false;
  for (const Choice& choice : choices) {
    if (choice.type != GameType() || IsDrawn(choice, Param())) continue;
    offered << choice.difficulty;
    labels << LocalizationHelper::Text(choice.label, {QString::number(choice.number)});
    haveLevels |= choice.label == Texts::hardDifficulty;
  }
  difficulties = labels;
  areLevels = haveLevels;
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
