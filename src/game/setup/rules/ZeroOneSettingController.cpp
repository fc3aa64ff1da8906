/*
 * Supplies what is special to 01 on a rule screen with sides: the range of start scores, the
 * handicap, and the in rule, out rule and bull. The setters turn an index into a rule and pass it
 * to the chosen sides through Change; ShowConditions goes the other way and turns the common rule
 * into an index.
 */
#include "game/setup/rules/ZeroOneSettingController.h"
#include "game/setup/rules/Handicap.h"
#include "ui/Texts.h"

namespace {

// The order is the one of the indexes that the screen sends and shows, so both directions depend
// on it.
constexpr std::array conditions = {RoundCondition::OPEN, RoundCondition::DOUBLE, RoundCondition::TRIPLE, RoundCondition::MASTER};
constexpr int leastStart = 181;  // no leg is over after one turn
constexpr int startStep = 20;

// A condition outside the list gives 4, one past the end, and not -1, which is kept for sides that
// differ.
int IndexOf(RoundCondition condition) { return int(std::ranges::find(conditions, condition) - conditions.begin()); }

}  // namespace

GameSettingBase::StartScores ZeroOneSettingController::Scores() const {
  const int full = GameTypeExtends::ZeroOneScore(GameType());
  // 301 and 501 lie 6 and 16 whole steps above 181.
  return {.least = leastStart, .most = full, .usual = full, .step = startStep, .warningText = Texts::startScoreOutOfBounds};
}

void ZeroOneSettingController::ApplyHandicap(PlayerGameSetting& rules, std::optional<int> difference) const {
  // A side without a difference keeps the points it has.
  if (difference) rules.points = Handicap::ZeroOneStart(Scores().usual, *difference);
}

void ZeroOneSettingController::SetInRule(int index) {
  Change([index](PlayerGameSetting& rules) { rules.roundIN = conditions.at(index); });
}

void ZeroOneSettingController::SetOutRule(int index) {
  Change([index](PlayerGameSetting& rules) { rules.roundOUT = conditions.at(index); });
}

void ZeroOneSettingController::SetBull(int index) {
  Change([index](PlayerGameSetting& rules) { rules.bullscore_ingame = BULL(index); });
  StoreBull();
}

void ZeroOneSettingController::ShowConditions() {
  inRule = Common([](const PlayerGameSetting& rules) { return IndexOf(rules.roundIN); });
  outRule = Common([](const PlayerGameSetting& rules) { return IndexOf(rules.roundOUT); });
  bull = Common([](const PlayerGameSetting& rules) { return int(rules.bullscore_ingame); });
}
