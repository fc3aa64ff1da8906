/*
 * Runs the common course of a dart: the game's Judge rates it, ScoreOf totals the record, and
 * EndsGame decides on the finish. The derived games supply these rules, while the helpers here
 * count hits and misses from `isMark` and prepare the lists for the screen.
 */
#include "game/standard/practice/PracticeGame.h"
#include "board/input/KeyMapMGR.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

RecordPtr PracticeGame::MakeGameRecord(int index) const {
  RecordPtr record = GameBase::MakeGameRecord(index);
  // Both start equal, so ScoreOf can always count again from InitScore.
  record->InitScore = record->CurScore = StartScore(Manager().getOrderPlayer(index)->setting().points);
  return record;
}

void PracticeGame::Hit_Calculate(int hitIndex, HitData& hit) {
  GameBase::Hit_Calculate(hitIndex, hit);
  // The order matters: ScoreOf needs the points Judge gives, and EndsGame may read the new
  // CurScore. Taking a dart back skips the judging but still counts the score again.
  if (!hit.isBack) Judge(hit);
  CurrentRecord().CurScore = ScoreOf(CurrentRecord());
  hit.isGameFinish = !hit.isBack && EndsGame();
}

void PracticeGame::OnRanking() {
  Rank([this](const GameRecord& a, const GameRecord& b) { return IsBetter(a, b); });
}

std::optional<double> PracticeGame::HitRateOf(const GameRecord& record) {
  // No rate at all instead of a division by zero; ShowCounters puts its substitute text there.
  if (record.TotalVaildHits() == 0) return {};
  // Rounded in hundredths of a per cent: 1 hit in 3 darts gives 3333, then 33.33.
  return std::nearbyint(10'000.0 * HitsOf(record) / record.TotalVaildHits()) / 100;
}

bool PracticeGame::IsAllMissed(const RoundData& darts) {
  // Needs three darts without a mark, so an unfinished turn is never all missed.
  return std::ranges::count(darts.VaildHitDatas, false, &HitData::isMark) == dartsPerTurn;
}

QString PracticeGame::HitsIn(const RoundData& darts) {
  return QString::number(std::ranges::count_if(darts.VaildHitDatas, &HitData::isMark));
}

void PracticeGame::SetResult(GameRecord& record, const QString& name, int value) {
  // Stored under the same name as score and as award, so a game may list it under either heading.
  record.setCustomScoreValue(name, QString::number(value));
  record.setCustomAwardValue(name, QString::number(value));
}

// ---- What is shown and heard.

void PracticeGame::Hit_PlaySound(int, HitData& hit) {
  if (hit.isMark)
    PlayHitSound(hit);
  else
    GlobalPlaySoundsSystem::PlayHitDartAudio(KeyCode::missGB);
}

void PracticeGame::PlayHitSound(const HitData& dart) const { GlobalPlaySoundsSystem::PlayHitDartAudio(dart.keyCode); }

void PracticeGame::Hit_PlayEffect(int hitIndex, HitData& hit) {
  GameBase::Hit_PlayEffect(hitIndex, hit);
  emit dartLanded(Counts(hit));
}

void PracticeGame::RefreshScreen() {
  GameBase::RefreshScreen();
  QVariantList entries;
  // The list grows by one entry per round, empty ones included, so its size is the index of the
  // round in hand.
  for (const RoundData& darts : CurrentRecord().roundDatas)
    entries << QVariant(darts.VaildHitCount() > 0 ? RoundEntries(darts, int(entries.size())) : QStringList());
  rounds = entries;
}

QStringList PracticeGame::RoundEntries(const RoundData& darts, int) const {
  // Only a negative total is greyed here.
  return {Greyed(QString::number(darts.GetRoundScore()), darts.GetRoundScore() < 0)};
}

void PracticeGame::ShowCounters(const QString& rateWithoutDarts) {
  QVariantList lines;
  for (int side = 0; side < Manager().SideCount(); ++side) {
    const GameRecord& record = RecordOfSide(side);
    const std::optional<double> rate = HitRateOf(record);
    lines << QVariant(QStringList{QString::number(HitsOf(record)), QString::number(MissesOf(record)),
                                  rate ? QString::number(*rate) + '%' : rateWithoutDarts});
  }
  counters = lines;
}

// One copy of the target for each dart left: with three to a turn and one thrown, two remain. A
// finished turn shows none.
void PracticeGame::AimAt(const QString& target) { screen.aims = QStringList(IsTurnOver() ? 0 : MaxHit - DartsThrown(), target); }

QString PracticeGame::WithBullPoints(const HitData& dart, int points) {
  return dart.Row().isBull() ? dart.LongText() + ' ' + QString::number(points) : dart.LongText();
}
