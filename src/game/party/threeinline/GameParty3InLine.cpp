/*
 * Plays for lines on a square of drawn numbers. Each dart stores how many marks it added, and Grid
 * rebuilds the board from these whenever rules, ranking or screen need it, so no board is kept
 * beside the darts. Hit_Calculate first marks the dart, then takes score and end from the new
 * grid. RefreshScreen publishes the marks and lines, while ShowMark lights a fresh mark for a
 * short time.
 */
#include "game/party/threeinline/GameParty3InLine.h"
#include <numeric>
#include "board/input/KeyMapMGR.h"
#include "engine/Random.h"
#include "game/framework/records/GameRecordMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "shell/LocalizationHelper.h"
#include "ui/Texts.h"

namespace {

constexpr int bull = 25;
constexpr int cellsForTwo = 9;
// Both counts must be squares, 3 x 3 and 4 x 4, because LineGrid takes its width from their root.
constexpr int cellsForTeams = 16;

// All in seconds.
constexpr double secondsForBigMarks = 4.5;
constexpr double freshMarkSeconds = 1.5;
constexpr double lineSeconds = 2;

struct Score : HitData {
  int ValidMarks = 0;  // what it added to its cell

  void BecomeMiss() override {
    HitData::BecomeMiss();
    // Grid adds up the marks of the darts, so a dart that becomes a miss must give up its own.
    ValidMarks = 0;
  }
};

int ValidMarksOf(const HitData& dart) { return static_cast<const Score&>(dart).ValidMarks; }

}  // namespace

GameParty3InLine::GameParty3InLine() {
  savesStatistics = false;
  bigMarksSeconds = secondsForBigMarks;
  delaySecondsToShowWiner = lineSeconds;
  customScores = {{"LINE", Texts::lines}};
}

HitPtr GameParty3InLine::MakeHitData() const { return std::make_shared<Score>(); }

void GameParty3InLine::SetUp() {
  QList<int> pool(20);
  std::iota(pool.begin(), pool.end(), 1);
  pool << bull;
  numbers.resize(Manager().is2v2() ? cellsForTeams : cellsForTwo);
  // The numbers must all differ, since a cell is found by its number with indexOf. The pool of 1
  // to 20 and the bull has 21, enough for 16 cells.
  for (int& number : numbers) number = Random::TakeFrom(pool, "numbers");
  Manager().SetWhiteHorseKeys(numbers);
  freshMarks = QList<int>(numbers.size(), 0);
}

// ---- The rules.

LineGrid GameParty3InLine::Grid() const {
  LineGrid grid(numbers);
  // Darts without marks are skipped: their number may have no cell, and indexOf would then give
  // -1.
  for (int side : {0, 1})
    for (const HitPtr& dart : RecordOfSide(side).ValidDarts())
      if (const int marks = ValidMarksOf(*dart)) grid.marks[side][numbers.indexOf(dart->Row().number)] += marks;
  return grid;
}

void GameParty3InLine::Mark(HitData& dart) const {
  const KeyMap& key = dart.Row();
  const int cell = int(numbers.indexOf(key.number));
  if (cell < 0) return;
  // A triple on a cell with room for two adds only 2 marks.
  const int marks = std::min(key.multiplier, Grid().RoomFor(Manager().curOrderTeamIndex(), cell));
  static_cast<Score&>(dart).ValidMarks = marks;
  dart.CricketMarkCount = key.multiplier;
  dart.isMark = marks > 0;
  // One mark that counts is enough for the full points of the dart, even if the cell had no room
  // for the rest.
  dart.score = dart.isMark ? key.Points() : 0;
}

void GameParty3InLine::Hit_Calculate(int hitIndex, HitData& hit) {
  GameWithMarks::Hit_Calculate(hitIndex, hit);
  // Must come before Grid, which sees this dart only through its ValidMarks.
  Mark(hit);
  const LineGrid grid = Grid();
  const QList<int>& marks = grid.marks[Manager().curOrderTeamIndex()];
  CurrentRecord().CurScore = std::accumulate(marks.begin(), marks.end(), 0);
  hit.isGameFinish = grid.IsDecided();
}

void GameParty3InLine::OnRanking() {
  const LineGrid grid = Grid();
  // Lines belong to a side, so both players of a team get the same count.
  auto linesOf = [&](const GameRecord& record) {
    return grid.LinesOf(Manager().SideOf(Manager().getPlayerIndexByUid(record.uid))).size();
  };
  const auto hasMoreLines = [&](const GameRecord& a, const GameRecord& b) { return linesOf(a) > linesOf(b); };
  GameRecordMGR& records = *GameRecordMGR::Inst();
  for (const RecordPtr& record : records.GetGameRecordsByIndex())
    record->setCustomScoreValue("LINE", QString::number(linesOf(*record)));
  GameWithMarks::OnRanking();  // in a draw the order of their scores stays
  Records ranked = records.rankingRecords;
  // Lines go before the order the base has made; the sort has to be stable to keep that order
  // among equals.
  std::ranges::stable_sort(ranked, [&](const RecordPtr& a, const RecordPtr& b) { return hasMoreLines(*a, *b); });
  records.SetRanking(std::move(ranked), hasMoreLines);
}

// ---- What is shown and heard.

QString GameParty3InLine::RoundWords(const RoundData& darts, int, int) const {
  int marks = 0;
  for (const HitPtr& dart : darts.VaildHitDatas) marks += ValidMarksOf(*dart);
  return QString::number(marks);
}

void GameParty3InLine::Hit_PlaySound(int, HitData& hit) {
  // A finished line is heard instead of the dart. lineEnds is filled by RefreshScreen, so that
  // must have run since the dart was calculated.
  if (!lineEnds.value().isEmpty()) return GlobalPlaySoundsSystem::PublicPlayAudio("LinkSound");
  GlobalPlaySoundsSystem::PlayHitDartAudio(hit.isMark ? hit.keyCode : KeyCode::missGB);
}

void GameParty3InLine::Hit_PlayEffect(int hitIndex, HitData& hit) {
  GameWithMarks::Hit_PlayEffect(hitIndex, hit);
  if (!isOnBackToPrePlayer) ShowMark(hit.Row().number, ValidMarksOf(hit));
}

void GameParty3InLine::TakeBack(const HitData& dart) {
  GameWithMarks::TakeBack(dart);
  ShowMark(dart.Row().number, 0);
}

void GameParty3InLine::ShowMark(int number, int marks) {
  const qsizetype cell = numbers.indexOf(number);
  if (cell < 0) return;
  QList<int> fresh = freshMarks;
  fresh[cell] = marks;
  freshMarks = fresh;
  // Each number has a call of its own, so marks on different cells fade independently.
  const QString call = QStringLiteral("ShowMark%1").arg(number);
  // Without this, a second hit within 1.5 s would be cleared by the call of the first.
  CancelCall(call);
  // The later call passes 0 marks, which clears the cell and plans nothing more.
  if (marks > 0) CallLater(call, freshMarkSeconds, [this, number] { ShowMark(number, 0); });
}

std::optional<QString> GameParty3InLine::LineUnderName(int) const { return LocalizationHelper::Text(Texts::marks); }

void GameParty3InLine::RefreshScreen() {
  GameWithMarks::RefreshScreen();
  const LineGrid grid = Grid();
  QList<int> ends;
  for (int side : {0, 1}) {
    screen.Side(side).marks = grid.marks[side];
    // Two entries go in for each line, so lineEnds is read in pairs: cells 0 and 8 for a diagonal
    // of nine.
    for (const LineGrid::Line& line : grid.LinesOf(side)) ends << line.first() << line.last();
  }
  lineEnds = ends;
  screen.targets = numbers;

  int marks = 0;
  for (const HitPtr& dart : CurrentRound().VaildHitDatas) marks += ValidMarksOf(*dart);
  turnMarks = marks;

  QStringList open;
  for (int cell = 0; cell < numbers.size(); ++cell)
    if (grid.RoomFor(0, cell) > 0) open << QString::number(numbers[cell]);
  screen.litFields = open;
}
