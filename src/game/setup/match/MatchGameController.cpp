/*
 * Puts together the legs of a match in a strip of slots, by hand, from a drawn pattern or from a
 * saved match. Each change ends in SetStrip, which filters the games, finds the slot to fill next
 * and brings GlobalData and the screen's states into line. ToNext hands a complete strip to
 * MatchSeries and starts its first leg.
 */
#include "game/setup/match/MatchGameController.h"
#include "board/input/GMToolController.h"
#include "engine/Random.h"
#include "game/framework/GameMGR.h"
#include "game/framework/ranking/MatchGameRankingBtnController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserFile.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/JsonController.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

using enum GAME_TYPE;
using MatchSeries::Legs;

constexpr int mostLegs = 21;
constexpr int openLegInSettings = 99;

// Quick select plays one of these pairs once or twice before the open leg.
constexpr std::array<GAME_TYPE, 2> pairs[] = {{ZEROONE_501, CRICKET_STCRICKET},
                                              {ZEROONE_701, CRICKET_STCRICKET},
                                              {CRICKET_STCRICKET, ZEROONE_501},
                                              {CRICKET_STCRICKET, ZEROONE_701}};
constexpr int pairCount = std::size(pairs);
constexpr int patternOfQuickStart = 1;

Legs DrawPattern() {
  // Draws 0 to 7: the lower four play a pair once, for 3 legs, the upper four twice, for 5. A 6
  // takes pair 2, so Cricket and 501 come twice before the open leg. A quick start always has pair
  // 1 once: 701, Cricket, open leg.
  const int pattern = GameMGR::isQuickStart() ? patternOfQuickStart : Random::Below(2 * pairCount, "pattern");
  const auto [first, second] = pairs[pattern % pairCount];
  return pattern < pairCount ? Legs{first, second, MATCH_OPTION} : Legs{first, second, first, second, MATCH_OPTION};
}

}  // namespace

void MatchGameController::Start() {
  const auto back = [this] {
    ToGameSelect();
    GlobalPlaySoundsSystem::PlayBackAudio();
  };
  const auto ok = [this] {
    ToNext();
    GlobalPlaySoundsSystem::PlaySubmitAudio();
  };
  GMToolController::RegUIEvent(this, back, ok);
  LegGameChoice::Start();

  const CreateGameParam& param = GameMGR::Inst()->getGameParam();
  const Legs saved = param.b2EditMatchGameSetting ? param.getQuickStartMatchGameLegs() : Legs();
  // Without a saved match to edit, the screen begins with a single empty slot.
  saved.isEmpty() ? SetLegs(1) : SetStrip(saved);
}

void MatchGameController::SetStrip(Legs games, int firstSlot) {
  strip = MatchSeries::Playable(std::move(games));
  // Looks from firstSlot onwards only. If nothing is empty there, the number becomes the strip's
  // size, which stands for no slot, and Fill then does nothing.
  const qsizetype next = strip.indexOf(MatchSeries::empty, firstSlot);
  // Half the odd number of legs, rounded down: 1 gives 0, 3 gives 1, 5 gives 2.
  GlobalData::Get().IMatchLegs = GlobalData::I_Match_Legs(strip.size() / 2);
  GlobalData::Get().SelectedIMatchGameNumber = int(next < 0 ? strip.size() : next);
  legs = MatchSeries::Shown(strip);
  current = GlobalData::Get().SelectedIMatchGameNumber;
  // Asks the whole strip, as a gap may remain before firstSlot.
  isComplete = !strip.contains(MatchSeries::empty);
  isSaved = false;
}

void MatchGameController::SetLegs(int count) {
  // Setting the lowest bit makes an even count odd: 4 becomes 5, 0 becomes 1, and 30 becomes 31
  // and is cut to 21. With more than one leg the last is the open one.
  Legs games(std::clamp(count | 1, 1, mostLegs), MatchSeries::empty);
  if (games.size() > 1) games.last() = MATCH_OPTION;
  SetStrip(games);
}

void MatchGameController::Fill(GAME_TYPE game) {
  if (current >= strip.size()) return;
  strip[current] = game;
  // Searching from the slot just filled moves on to the next empty one: after slot 0 of five
  // empty-but-last slots, current is 1.
  SetStrip(strip, current);
}

void MatchGameController::SelectSlot(int index) {
  // The default makes a position outside the strip look like the open leg, so one test refuses
  // both.
  if (strip.value(index, MATCH_OPTION) == MATCH_OPTION) return;
  strip[index] = MatchSeries::empty;
  SetStrip(strip, index);
}

void MatchGameController::ToQuickSelect() {
  Mark(ZEROONE_301);
  SetStrip(DrawPattern());
}

// The present number of legs decides which saved match is fetched.
void MatchGameController::ToFavorite() { SetStrip(CreateGameParam::SavedMatch(int(strip.size()))); }

void MatchGameController::ToSaveGame() {
  if (!isComplete) return qWarning("You have some game not select please select one :P");
  QList<int> preset;
  QStringList numbers;
  // Two forms are made: the preset keeps each type as it is, while the text for the settings
  // writes 99 for the open leg.
  for (const GAME_TYPE game : strip) {
    preset << int(game);
    numbers << QString::number(game == MATCH_OPTION ? openLegInSettings : int(game));
  }
  UserFile::Inst()->lsMatchGame(int(strip.size())) = preset;
  UserFile::Inst()->SaveMatchGameLegs();

  JsonController::JsonCreature settings = JsonController::GetJsonObject();
  settings.SavedFavoriteGame = GlobalData::Get().SavedFavoriteGame = numbers.join(',');
  isSaved = JsonController::SetToJsonObject(settings);
}

void MatchGameController::ToNext() {
  if (!SceneChanger::IsIdle()) return;
  // An incomplete strip empties the series, so no legs from an earlier choice stay behind.
  MatchSeries::SetLegs(isComplete ? strip : Legs());
  if (!isComplete) return qWarning("You have some slot dont have any select");

  MatchSeries::TakeNextGame();
  if (strip.size() == 1) GlobalData::Get().IMatchGameMode = GlobalData::I_Match_Game_Mode::MatchGameModeFinalGame;
  // The three ways on differ in who plays: only the last goes through the choice of players.
  if (GlobalData::Get().IsPartyPath())
    MatchSeries::StartOnPartyPath();
  else if (GameMGR::isQuickStart())
    GameMGR::Inst()->DoStartGame();
  else
    SceneChanger::ToSelectPlayers();
}

void MatchGameController::ToMatchQuickStart() {
  ToQuickSelect();
  ToNext();
}

void MatchGameController::ToGameSelect() {
  if (!SceneChanger::IsIdle()) return;
  MatchGameRankingBtnController::ClearMatchGameData();
  SceneChanger::ToGameSelect();
}

void MatchGameController::OnHelpClick() {
  MessageBox::ShowGameInfo(
      "", LocalizationHelper::Text(Texts::helpOnLegs) + "\n\n" + LocalizationHelper::Text(Texts::helpOnOpenLeg) + "\n\n");
}
