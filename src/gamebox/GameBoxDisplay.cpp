/*
 * Turns plain values into the characters and lamps of the accessory. What takes several calls goes
 * through SendPooled, which gathers them between BeginPool and EndPool; a single change is sent at
 * once with Send::Now. Both ways check the connection first. The average, the suggested darts and
 * the Cricket targets share one row of seven slots, so showing one overwrites another.
 */
#include "gamebox/GameBoxDisplay.h"
#include <QDebug>
#include <algorithm>
#include "gamebox/GameBox.h"
#include "shell/GlobalData.h"

using namespace GameBox;

namespace GameBoxDisplay {
namespace {

// These three slots hold the numbers of the average row and have to match the order of texts in
// PoolAverageRow.
constexpr int dartsSlot = 3;
constexpr int wholeSlot = 6;
constexpr int fractionSlot = 7;
constexpr int suggestedDarts = 3;
constexpr int hiddenTarget = -1;
constexpr auto blank = "  ";
constexpr std::array placingTexts = {"1ST", "2ND", "3RD", "4TH"};

// The calls have to send with Send::Pooled. What EndPool answers is just logged, so the caller
// doesn't learn of it.
template <class Calls>
void SendPooled(Calls calls) {
  if (!IsConnected()) return;
  BeginPool();
  calls();
  if (const QString answer = EndPool(); !answer.isEmpty()) qDebug() << "Dadu Dod:" << answer;
}

// 7 gives 07, 120 gives 99 and a negative number 00, so both places of a slot are filled.
QString TwoDigits(qint64 number) { return QString::number(std::clamp<qint64>(number, 0, 99)).rightJustified(2, u'0'); }

// Halves go up. The first rounding takes out the noise of the binary fraction, in which 2.675 is a little less than that.
qint64 Hundredths(double value) { return (qRound64(value * 100'000) + 500) / 1000; }

QString TargetText(int target) {
  if (target == hiddenTarget) return "--";
  return target == 25 || target == 50 ? "BL" : TwoDigits(target);
}

// The text needs at least two characters; what follows them isn't shown.
void SetSlot(Send send, int slot, const QString& text) { SetScoreType(send, slot, text[0], text[1]); }

void PoolAverageRow(int darts, const QString& sign, double average) {
  // 26.5 becomes 2650 hundredths, shown as 26 and 50; 2.675 becomes 268, shown as 02 and 68.
  const qint64 hundredths = Hundredths(average);
  const QStringList texts = {
      blank, "DT", TwoDigits(darts), blank, sign, TwoDigits(hundredths / 100), TwoDigits(hundredths % 100)};
  for (int slot = 1; slot <= slotCount; ++slot) SetSlot(Send::Pooled, slot, texts[slot - 1]);
}

// Takes two slots; where the way has no dart, both show middle bars.
void PoolSuggestedDart(int slot, GameBoxDart dart) {
  // A triple 20 that begins at slot 1 puts 3 in slot 1 and 20 in slot 2.
  SetSuggestOutType(Send::Pooled, slot, u' ', QChar(u'0' + dart.muit));
  if (dart.group == 0)
    SetSuggestOutType(Send::Pooled, slot + 1, u'0', u'0');
  else
    SetSlot(Send::Pooled, slot + 1, TwoDigits(dart.group));
}

void SetRules(Send send, RuleLamps lamps) { SetDouble(send, lamps.doubleIn, lamps.doubleOut, lamps.masterOut); }

}  // namespace

bool IsConnected() {
  return GlobalData::Get().BluetoothGameBoxStatus.value() == GlobalValues::Bluetooth_Game_Box_Status::Connected;
}

void ShowStart(const StartLayout& layout) {
  SendPooled([&] {
    // Everything goes dark first, so a part missing from the layout leaves nothing of an earlier
    // picture lit. Player 1 begins, with dart 1.
    OffAll(Send::Pooled);
    if (layout.rules) SetRules(Send::Pooled, *layout.rules);
    if (layout.bull5050) SetBull5050(Send::Pooled, *layout.bull5050);
    SetShootIndex(Send::Pooled, 1);
    for (int player = 1; player <= layout.scores.size(); ++player) {
      SetPlayer(Send::Pooled, player, player == 1, true);
      SetPlayerScore(Send::Pooled, player, layout.scores[player - 1]);
    }
    if (!layout.sign.isEmpty()) PoolAverageRow(0, layout.sign, 0);
  });
}

void InitialZeroOneGame(RuleLamps rules, bool bull5050, const QList<int>& scores) {
  ShowStart({rules, bull5050, scores, pointsPerDart});
}

void InitialCountUpGame(bool doubleIn, bool bull5050, const QList<int>& scores) {
  ShowStart({RuleLamps{.doubleIn = doubleIn}, bull5050, scores, pointsPerDart});
}

void InitialBullHunterGame(bool bull5050, const QList<int>& scores) { ShowStart({{}, bull5050, scores, bullsPerRound}); }

void Clear() {
  SendPooled([] { OffAll(Send::Pooled); });
}

void ShowRules(RuleLamps lamps) {
  if (IsConnected()) SetRules(Send::Now, lamps);
}

// Shows the dart to come: with 0 thrown the index is 1, with 2 thrown it is 3.
void ShowDartStep(int dartsThrown) {
  if (IsConnected()) SetShootIndex(Send::Now, dartsThrown + 1);
}

void ShowThrower(int player, int playerCount) {
  SendPooled([&] {
    // The signs of all go off before the thrower's comes on, so the previous thrower needn't be
    // known.
    for (int other = 1; other <= playerCount; ++other) SetPlayerSignOff(Send::Pooled, other);
    SetPlayer(Send::Pooled, player, true, true);
  });
}

void ShowScore(int player, int score) {
  if (IsConnected()) SetPlayerScore(Send::Now, player, score);
}

void ShowPlacing(int player, int placing) {
  // Placing 1 reads entry 0; anything but 1 to 4 would read outside the table.
  const bool hasText = placing >= 1 && placing <= std::ssize(placingTexts);
  if (IsConnected()) SetPlayerContext(Send::Now, player, hasText ? placingTexts[placing - 1] : "");
}

void ShowMarks(int player, int slot, int marks) {
  if (IsConnected()) SetPlayerShoot(Send::Now, player, slot, marks);
}

void ShowMarksInSlots(int player, int marks, Slots part) {
  SendPooled([&] {
    for (int slot = part.first; slot <= part.last; ++slot) SetPlayerShoot(Send::Pooled, player, slot, marks);
  });
}

void ShowAverageRow(int darts, const QString& sign, double average) {
  SendPooled([&] { PoolAverageRow(darts, sign, average); });
}

void ShowAverageNumbers(int darts, double average) {
  SendPooled([&] {
    const qint64 hundredths = Hundredths(average);
    SetSlot(Send::Pooled, dartsSlot, TwoDigits(darts));
    SetSlot(Send::Pooled, wholeSlot, TwoDigits(hundredths / 100));
    SetSlot(Send::Pooled, fractionSlot, TwoDigits(hundredths % 100));
  });
}

void ShowDartsAndRounds(int darts, int rounds) {
  SendPooled([&] {
    SetSlot(Send::Pooled, dartsSlot, TwoDigits(darts));
    SetSlot(Send::Pooled, wholeSlot, TwoDigits(rounds));
  });
}

// The darts begin at slots 1, 3 and 5, and slot 7 is turned off because an average may have left a
// number there. Past the end of the list value() gives an empty dart, so a finish of two darts
// shows bars in slots 5 and 6.
void ShowSuggestOut(const QList<GameBoxDart>& darts) {
  SendPooled([&] {
    for (int index = 0; index < suggestedDarts; ++index) PoolSuggestedDart(2 * index + 1, darts.value(index));
    SetScoreTypeOff(Send::Pooled, slotCount);
  });
}

// Entries count from 0 and slots from 1: downPart sends entries 4 to 6 to slots 5 to 7.
void ShowTargets(const std::array<int, 7>& targets, Slots part) {
  SendPooled([&] {
    for (int slot = part.first; slot <= part.last; ++slot) SetSlot(Send::Pooled, slot, TargetText(targets[slot - 1]));
  });
}

void ShowTarget(int slot, int target) {
  if (IsConnected()) SetSlot(Send::Now, slot, TargetText(target));
}

}  // namespace GameBoxDisplay
