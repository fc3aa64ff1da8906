/*
 * Lights the box's lamps and digits from buttons. Most buttons call the GameBox functions, either
 * with Send::Now or with Send::Pooled, where Pooled() opens the pool, runs a helper such as
 * PoolCricket and closes it. The last group sends the cricket targets through the newGameBox
 * object instead, in three ways that can be compared.
 */
#include "diagnostics/bluetooth/TestGameBox.h"
#include "shell/GlobalData.h"

using namespace GameBox;

namespace {

constexpr double sleepTick = 0.5;  // seconds between the older encoder's frames
constexpr int allMarks = 3, closed = 4;
const QStringList cricketTargets = {"20", "19", "18", "17", "16", "15", "BL"};

void PoolSlots(const QStringList& texts) {
  for (int slot = 1; const QString& text : texts) {
    // Each slot takes two characters, so short texts are filled up with blanks: an empty text
    // gives two blanks, and the reads of shown[0] and shown[1] stay in range.
    const QString shown = text.leftJustified(2);
    SetScoreType(Send::Pooled, slot++, shown[0], shown[1]);
  }
}

// Each dart is its ring and its number; "00" twice is none.
void PoolSuggestion(const QStringList& texts) {
  for (int slot = 1; slot < slotCount; slot += 2) {
    const QString &ring = texts[slot - 1], &number = texts[slot];
    // A dart takes two slots, ring then number: 3 and 20 give blank and 3, then 2 and 0. For no
    // dart both slots go through SetSuggestOutType, with zeros.
    SetSuggestOutType(Send::Pooled, slot, u' ', ring[0]);
    (number == "00" ? SetSuggestOutType : SetScoreType)(Send::Pooled, slot + 1, number[0], number[1]);
  }
  // The darts fill the slots in pairs, which leaves the last one over.
  SetScoreTypeOff(Send::Pooled, slotCount);
}

void PoolCricket() {
  // Comes first, so that nothing from an earlier picture stays lit in this one.
  OffAll(Send::Pooled);
  SetDouble(Send::Pooled, true, false, true);
  SetBull5050(Send::Pooled, true);
  SetShootIndex(Send::Pooled, 1);
  for (int player = 1; player <= playerCount; ++player) {
    SetPlayer(Send::Pooled, player, true, true);
    SetPlayerScore(Send::Pooled, player, 0);
  }
  PoolSlots(cricketTargets);
}

}  // namespace

void TestGameBox::ListControls() {
  Group("", 2);
  Button("GetBoxState", "Link state", [this] {
    constexpr const char* names[] = {"Disconnected", "Connecting", "Connected"};
    // The names are picked by the status value, so their order must be that of the enum.
    SetText("BoxState", names[int(GlobalData::Get().BluetoothGameBoxStatus.value())]);
  });
  ReadOut("BoxState", "Dadu Dod");
  ListPictures();
  ListMarks();
  ListPlayerBlock();
  ListOlderEncoder();
}

void TestGameBox::ListPictures() {
  Group("Pooled", 4);
  Pooled("ClearIt", "All off", [] { OffAll(Send::Pooled); });
  Pooled("Test", "Cricket", PoolCricket);
  Pooled("TestShowPPDStatus", "PPD 0", [] { PoolSlots({"", "DT", "00", "", "PD", "00", "00"}); });
  Pooled("TestShowPPD1", "PPD 20.35", [] { PoolSlots({"", "DT", "01", "", "PD", "20", "35"}); });
  Pooled("TestShowPPD2", "PPD 15.63", [] { PoolSlots({"", "DT", "02", "", "PD", "15", "63"}); });
  Pooled("TestSuggestOut3Darts", "Out in 3", [] { PoolSuggestion({"3", "20", "3", "20", "3", "20"}); });
  Pooled("TestSuggestOut2Darts", "Out in 2", [] { PoolSuggestion({"2", "20", "2", "20", "00", "00"}); });
  Pooled("TestSuggestOut1Darts", "Out in 1", [] { PoolSuggestion({"1", "20", "00", "00", "00", "00"}); });
}

void TestGameBox::Pooled(const QString& name, const QString& text, Action calls) {
  Button(name, text, [calls] {
    // The calls must use Send::Pooled, as the pool is open just while they run.
    BeginPool();
    calls();
    qInfo().noquote() << EndPool();
  });
}

void TestGameBox::ListMarks() {
  const auto mark = [this](const QString& name, const QString& text, int player, int slot, int shoot) {
    Button(name, text, [=] { SetPlayerShoot(Send::Now, player, slot, shoot); });
  };
  Group("Three marks: a row for each player", slotCount);
  for (int player = 1; player <= playerCount; ++player)
    for (int slot = 1; slot <= slotCount; ++slot) {
      // Rows are lettered from B: player 1 and slot 7 give B7.
      const QString name = QChar(u'A' + player) + QString::number(slot);
      mark(name, name, player, slot, allMarks);
    }

  Group("Marks in B7", 5);
  for (int marks = 1; marks <= allMarks; ++marks)
    mark(QString("B7Mark%1").arg(marks), QString::number(marks), 1, slotCount, marks);
  mark("B7MarkSeal", "Closed", 1, slotCount, closed);
  mark("B7MaekClear", "Dark", 1, slotCount, 0);

  Group("Marks in B1", 5);
  for (int marks = 1; marks <= allMarks; ++marks)
    mark(QString("TestB2HitLight%1").arg(marks), QString::number(marks), 1, 1, marks);
}

void TestGameBox::ListPlayerBlock() {
  constexpr int block = 2;
  constexpr std::pair<const char*, const char*> placings[] = {
      {"First", "1ST"}, {"Second", "2ND"}, {"Third", "3RD"}, {"Fourth", "4TH"}};
  Group("Player block 2", 4);
  // The array is gone by the time of a press, but the copied pointer is to a string literal, which
  // lasts.
  for (const auto& [name, text] : placings)
    Button(QString("TestPlayer1") + name, text, [placing = text] { SetPlayerContext(Send::Now, block, placing); });
  Button("TestTurnOnPlayer1Light", "Sign on", [] { SetPlayer(Send::Now, block, true, true); });
  Button("TestTurnOffPlayer1Light", "Sign off", [] { SetPlayer(Send::Now, block, false, true); });
}

void TestGameBox::ListOlderEncoder() {
  // Only fills the slots; how the pool is ended is up to each button below.
  const auto setTargets = [this](Send send) {
    newGameBox.BeginPool();
    for (int slot = 1; const QString& text : cricketTargets) newGameBox.SetScoreType(send, slot++, text[0], text[1]);
  };
  Group("Cricket's targets, straight to the driver", 3);
  Button("SetScoreType", "One by one", [=] { setTargets(Send::Now); });
  Button("EndPoolOld", "Pooled", [=, this] {
    setTargets(Send::Pooled);
    newGameBox.EndPoolOld();
  });
  Button("EndPool", "With pauses", [=, this] {
    setTargets(Send::Pooled);
    newGameBox.EndPool(sleepTick);
  });
}
