/*
 * Edits the start rules of the sides on copies, and writes these back to the players' settings
 * through Store. Open fills the rows and has to come first; Change alters the copies of the chosen
 * sides, and Show works out from the copies what the view displays. With `game` set, the players
 * come from the running game, otherwise from the parameters and UserMGR.
 */
#include "game/setup/rules/GameSettingBase.h"
#include "game/framework/records/MatchRating.h"
#include "game/framework/robots/RobotTable.h"
#include "game/setup/rules/Handicap.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {
constexpr int allSides = -1;

// A robot sits in a guest's seat, whose level is not its own.
double LevelOf(const UserInfo& user) {
  // Levels count from 1, so level 1 reads averages[0]; a robot's level must not be lower.
  return user.isAI ? MatchRating::Of({RobotTable::averages[user.Level - 1] / 3.0f}, {}) : user.Rating;
}
}  // namespace

bool GameSettingBase::Open() {
  if (!IsFor(GameType())) return false;
  ReadSides();
  isAutomatic = false;
  // A lone side is chosen outright; among several the choice begins with all of them.
  Choose(rows.size() > 1 ? allSides : 0);
  return true;
}

void GameSettingBase::ReadSides() {
  const GameMGR& manager = *GameMGR::Inst();
  rows.clear();
  for (int index = 0; index < (game ? manager.GetGamePlayerCount() : Param().PlayerCount()); ++index) {
    const UserPtr user = game ? manager.getOrderPlayer(index)->userInfo : UserMGR::Inst()->GetPlayUser(index);
    const int side = manager.SideOf(index);
    if (side == int(rows.size())) rows.emplace_back();
    Side& row = rows.back();
    row.name = manager.is2v2() ? LocalizationHelper::Text(Texts::firstTeam + side) : user ? user->ShownName() : QString();
    row.color = manager.ColorOf(index);
    row.level += user ? LevelOf(*user) : 0;
    row.stored.push_back(game ? user->setting : Param().playerSettings[index]);
  }
  for (Side& row : rows) {
    // Up to here the level is a sum: two players of 6 and 8 make a side of 7.
    row.level /= double(row.stored.size());
    row.shown = *row.stored.front();
    row.shown.points = StoredPoints(row);
  }
}

int GameSettingBase::StoredPoints(const Side& side) const {
  const int stored = side.stored.front()->points;
  // A stored 0 stands for the usual score; Store writes it that way round.
  return stored == 0 ? Scores().usual : stored;
}

void GameSettingBase::Choose(int side) {
  chosen = side;
  Show();
}

void GameSettingBase::Change(const std::function<void(PlayerGameSetting&)>& change) {
  for (size_t side = 0; side < rows.size(); ++side)
    if (IsChosen(side)) change(rows[side].shown);
  Show();
}

int GameSettingBase::Common(const std::function<int(const PlayerGameSetting&)>& read) const {
  // With all sides chosen, `chosen` is -1 and the first row is what the others are compared with.
  // The result is then -1 if one differs, so a reader's own values should not be negative.
  const int first = read(rows.at(std::max(0, chosen.value())).shown);
  const bool differs = chosen < 0 && std::ranges::any_of(rows, [&](const Side& row) { return read(row.shown) != first; });
  return differs ? -1 : first;
}

void GameSettingBase::StepPoints(int direction) {
  const StartScores scores = Scores();
  Change([&](PlayerGameSetting& rules) {
    // A handicap kept from earlier may lie below the least. Clamping would raise it on a press
    // that asks for less, so it stays.
    if (direction < 0 && rules.points < scores.least) return;
    rules.points = std::clamp(rules.points + direction * scores.step, scores.least, scores.most);
  });
}

void GameSettingBase::TypePoints(const QString& text) {
  bool isValid = false;
  const int score = text.toInt(&isValid);
  // One chosen side that refuses the score is enough to refuse it for all, so the sides never end
  // up half changed.
  for (size_t side = 0; side < rows.size(); ++side) isValid = isValid && (!IsChosen(side) || IsAllowed(rows[side], score));
  if (!isValid) return Warn();
  isTyping = false;
  Change([score](PlayerGameSetting& rules) { rules.points = score; });
}

// A handicap from an earlier visit may lie outside the bounds, and stays good.
bool GameSettingBase::IsAllowed(const Side& side, int score) const {
  return (score >= Scores().least && score <= Scores().most) || score == StoredPoints(side);
}

void GameSettingBase::Warn() const {
  MessageBox::ShowWarning(LocalizationHelper::Text(Texts::startScore), LocalizationHelper::Text(Scores().warningText));
}

void GameSettingBase::PressHandICAP() {
  isAutomatic = !isAutomatic;
  QList<double> levels;
  for (const Side& row : rows) levels << row.level;
  const auto differences = Handicap::Differences(levels, Param().is_2vs2());
  // Goes over all rows, not just the chosen ones, and also when the automatic is switched off,
  // since ApplyHandicap then has to take back what it gave.
  for (int side = 0; side < levels.size(); ++side) ApplyHandicap(rows[side].shown, differences.value(side));
  Show();
}

void GameSettingBase::ResetSettings() {
  isAutomatic = false;
  for (Side& row : rows) row.shown = {.points = Scores().usual};
  // A running game takes other rules only by starting anew.
  if (game)
    StoreBull();
  else
    Store();
  Show();
}

bool GameSettingBase::Accept() {
  const auto refused = std::ranges::find_if(rows, [this](const Side& row) { return !IsAllowed(row, row.shown.points); });
  // Automatic handicaps are not held to the bounds.
  if (isAutomatic || refused == rows.end()) {
    Store();
    return true;
  }
  // Before a game the other sides' rules are kept all the same, and Store puts the stored points
  // in place of the refused ones. In a running game nothing is written until every side passes.
  if (!game) Store();
  Choose(int(refused - rows.begin()));
  Warn();
  return false;
}

void GameSettingBase::Store() {
  for (const Side& row : rows) {
    PlayerGameSetting rules = row.shown;
    // Has to come before the settings are overwritten below, as StoredPoints reads the first of
    // them.
    if (!isAutomatic && !IsAllowed(row, rules.points)) rules.points = StoredPoints(row);
    if (rules.points == Scores().usual) rules.points = 0;
    for (const auto& setting : row.stored) *setting = rules;
  }
}

void GameSettingBase::StoreBull() {
  // Only the bull's rule is written, so the points and other rules of the running game stay as
  // they were.
  for (const Side& row : rows)
    for (const auto& setting : row.stored) setting->bullscore_ingame = row.shown.bullscore_ingame;
}

void GameSettingBase::Show() {
  QVariantList all;
  QList<int> scores;
  for (size_t side = 0; side < rows.size(); ++side) {
    const Side& row = rows[side];
    all << QVariantMap{{"name", row.name}, {"color", row.color}, {"points", QString::number(row.shown.points)}};
    if (IsChosen(side)) scores << row.shown.points;
  }
  // minmax needs at least one score; without a chosen row the view keeps what it shows.
  if (scores.isEmpty()) return;

  const auto [lowest, highest] = std::ranges::minmax(scores);
  sides = all;
  // Chosen sides on 301 and 501 read as 301–501.
  points = lowest == highest ? QString::number(lowest) : QString("%1–%2").arg(lowest).arg(highest);
  // Less goes by the highest score and more by the lowest, so a step stays open while one chosen
  // side still has room for it.
  canLess = highest > Scores().least;
  canMore = lowest < Scores().most;
  ShowConditions();
}
