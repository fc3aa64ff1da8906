/*
 * Shows the screen before each game of a series and leads on to that game. Wake copies the host's
 * data on the last game and the next, and Start registers the keys and plays the opening sound.
 * After three seconds mode goes from START or RESULT to RANDOM, and 2.5 seconds later canGoOn
 * opens the way to the next game.
 */
#include "game/party/drink_series/DrinkResultController.h"
#include "board/input/GMToolController.h"
#include "game/framework/GameMGR.h"
#include "game/party/drink_series/GamePartyDrink.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/GameTypeList.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"

namespace {
constexpr double SwitchModeTime = 3;
constexpr double rollSeconds = 2.5;

GamePartyDrink& Host() { return *GamePartyDrink::Inst(); }
}  // namespace

void DrinkResultController::Wake() {
  if (!GamePartyDrink::Inst()) return;
  GameMGR& manager = *GameMGR::Inst();
  title = manager.getGameParam().NameOf(GAME_TYPE::PARTY_DRINK);
  sides = Drink::Sides(Host().CupsBySide());
  rows = Host().lastResult;

  number = Host().GetCurRound();
  const GAME_TYPE next = Host().GameOf(number);
  names = Drink::RollingNames(next, GamePartyDrink::TotalGameType(), LocalizationHelper::GameName);
  rounds = GamePartyDrink::GetGameRoundByGameType(next);
  stake = Drink::GetCupNumByRound(number);
  mode = number == 1 ? START : RESULT;
}

void DrinkResultController::Start() {
  if (!GamePartyDrink::Inst()) return;
  GMToolController::RegScreen({.screen = this,
                               .back = [this] { isAskingToLeave = !isAskingToLeave; },
                               .ok = [this] { OnOK(); },
                               .isCovered = [] { return true; }});
  if (mode == START)
    GlobalPlaySoundsSystem::PlayRound(GlobalPlaySoundsSystem::RoundEffect::GameStart);
  else
    GlobalPlaySoundsSystem::PlayOneShot("DrinkPassClip");
  CallLater("Draw", SwitchModeTime, [this] { Draw(); });
}

void DrinkResultController::Draw() {
  // The timer set in Start still fires after OK has drawn early; without this test the roll would
  // start over.
  if (mode == RANDOM) return;
  mode = RANDOM;
  GlobalPlaySoundsSystem::PlayOneShot("DrinkRoll");
  CallLater("Roll", rollSeconds, [this] { canGoOn = true; });
}

void DrinkResultController::OnOK() {
  if (isAskingToLeave) return void(isAskingToLeave = false);  // this key always means "go on"
  // OK cuts the wait short only at START; at RESULT it does nothing until the roll has ended.
  if (mode == START) return Draw();
  if (canGoOn && SceneChanger::IsIdle()) GlobalPlaySoundsSystem::PlaySubmitAudio();
  DoNextClick();
}

void DrinkResultController::DoNextClick() {
  // Tested here as well as in OnOK, because the screen can call this directly.
  if (canGoOn && SceneChanger::IsIdle()) Host().ToNextGame();
}

void DrinkResultController::Leave() {
  if (!SceneChanger::IsIdle()) return;
  GlobalPlaySoundsSystem::StopOneShots();
  Host().Leave();
}
