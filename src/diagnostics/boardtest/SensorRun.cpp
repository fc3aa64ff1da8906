/*
 * Judges the board's reports in a test run and counts them. Take asks Judge for a verdict, notes
 * the code unless it is Wrong, and for a Counted one adds to the dart number and the total. Random
 * wants all targets in any order, PCBA its own list in any order, and Order its list from first to
 * last.
 */
#include "diagnostics/boardtest/SensorRun.h"
#include "ui/dartboard/BoardFace.h"

namespace {
// 20 numbers in 4 rings make 80, and 2 bulls and 3 keys make 85.
constexpr int allTargets = 85;  // the segments, and the miss, back and OK keys
constexpr int highestTotal = 9999;

bool IsKey(const KeyMap& key) { return key.isMiss() || key.isBack() || key.isOK(); }
}  // namespace

// Each ring clockwise from the top, from the outside in.
const QStringList& SensorRun::OnOrderData() {
  static const QStringList codes = [] {
    QStringList all;
    for (const char* ring : {"D", "O", "T", "I"})
      for (const QVariant& number : BoardFace::Order()) all << ring + number.toString();
    return all << "O25"
               << "I25";
  }();
  return codes;
}

const QStringList& SensorRun::OnPCBAData() {
  static const QStringList codes = {"T4", "O6", "I1", "I20", "I25", "I5", "D2", "D9", "O14", "O11", "T8", "T16", "okok"};
  return codes;
}

int SensorRun::CompletionScore() const {
  return TestMode == Random ? allTargets : int((TestMode == Order ? OnOrderData() : OnPCBAData()).size());
}

SensorRun::Verdict SensorRun::Judge(const KeyMap& key) const {
  const QString code = CodeOf(key);
  const bool isNew = !passed.contains(code);
  if (TestMode == Random) return isNew && (key.isSegment() || IsKey(key)) ? Verdict::Counted : Verdict::Right;
  if (TestMode == PCBA) return isNew && OnPCBAData().contains(code) ? Verdict::Counted : Verdict::Wrong;
  // DartNumber doubles as the place in the list, so only a counted report moves the order on.
  if (code == OnOrderData().value(DartNumber)) return Verdict::Counted;
  return isNew && IsKey(key) ? Verdict::Right : Verdict::Wrong;  // each key once, wherever the order stands
}

SensorRun::Verdict SensorRun::Take(const KeyMap& key) {
  const Verdict verdict = Judge(key);
  if (verdict != Verdict::Wrong) passed << CodeOf(key);
  if (verdict != Verdict::Counted) return verdict;
  ++DartNumber;
  FractionN += key.Points();
  // The total starts over past 9999: 9990 and 60 make 10050, which becomes 51.
  if (FractionN > highestTotal) FractionN -= highestTotal;
  return verdict;
}
