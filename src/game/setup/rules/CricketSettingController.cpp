/*
 * Adds the start marks of standard Cricket to what GameSettingBase does with points.
 * ShowConditions gathers the marks the chosen sides share, and PressMark works out the next count
 * from them.
 */
#include "game/setup/rules/CricketSettingController.h"
#include "game/setup/rules/Handicap.h"
#include "shell/GameTypeList.h"
#include "ui/Texts.h"

namespace {
constexpr int firstNumber = 20;
constexpr int columnCount = 6;
constexpr int marksToClose = 3;
constexpr int mostPoints = 280;
constexpr int pointsStep = 10;
}  // namespace

bool CricketSettingController::IsFor(GAME_TYPE type) const { return type == GAME_TYPE::CRICKET_STCRICKET; }

GameSettingBase::StartScores CricketSettingController::Scores() const {
  return {.least = 0, .most = mostPoints, .usual = 0, .step = pointsStep, .warningText = Texts::pointsOutOfBounds};
}

// Going back to manual takes the marks away, and leaves the points to be changed.
void CricketSettingController::ApplyHandicap(PlayerGameSetting& rules, std::optional<int> difference) const {
  rules.CricketMarkSetting = {};
  if (!isAutomatic || !difference) return;
  const Handicap::Cricket given = Handicap::CricketStart(*difference);
  rules.CricketMarkSetting = given.marks;
  rules.points = given.points;
}

void CricketSettingController::PressMark(int column) {
  // Runs 0, 1, 2, 3 and back to 0, as (3 + 1) % 4 is 0. Where the sides differ the mark is -1, and
  // (-1 + 1) % 4 sets them all to 0.
  const int next = (marks.value().value(column) + 1) % (marksToClose + 1);
  Change([=](PlayerGameSetting& rules) { rules.CricketMarkSetting.at(column) = next; });
}

void CricketSettingController::ShowConditions() {
  QList<int> common;
  QStringList lit;
  for (int column = 0; column < columnCount; ++column) {
    common << Common([column](const PlayerGameSetting& rules) { return rules.CricketMarkSetting[column]; });
    // Column 0 is 20 and column 5 is 15. A -1 lights the number too: where sides differ, at least
    // one has marks.
    if (common.last() != 0) lit << QString::number(firstNumber - column);
  }
  marks = common;
  litFields = lit;
}
