/*
 * Fills small test pages with controls that change their state or log what happened. Each
 * ListControls sets up buttons, switches and readouts whose callbacks run later, on the page's own
 * fields. Some pages also have a Start, which logs, draws darts or sets up work for every frame,
 * and some offer methods that QML can call with a key or a dragged picture.
 */
#include "diagnostics/benches/ScreenBenches.h"
#include <QKeySequence>
#include "engine/Random.h"

void UITest::ListControls() {
  Group("", 4);
  for (const QString panel : {"A", "B", "C"})
    Button("DoShowHide_" + panel, panel, [this, panel] {
      shown = panel;
      lsStacks << panel;
    });
  Button("DoBack", "Back", [this] {
    // The panel now shown is the last in the list, so it is removed and the one before it is
    // shown. After A and B, Back leaves A; one more Back empties the list, but A stays shown.
    if (!lsStacks.isEmpty()) lsStacks.removeLast();
    if (!lsStacks.isEmpty()) shown = lsStacks.last();
  });
  Group("", 1);
  ReadOut("lsStacks", "Opened", [this] { return lsStacks.join(' '); });
}

void UITest1::ListControls() {
  bUpdate = true;
  tint = QColor(Qt::white);
  Group("", 2);
  Button("DoBlue", "Tint by the clock", [this] {
    // Ten steps a second, starting over past 254: second 25 gives 250, second 26 gives 5.
    const int share = QTime::currentTime().second() * 10 % 255;
    tint = QColor(share, share, 255);
  });
  Switch(
      "bUpdate", "First keeps its colour", [this] { return bUpdate.value(); }, [this] { bUpdate = !bUpdate; });
}

void TestAlignController::ListControls() {
  Group("", 2);
  Button("MoveTarget", "Move the target", [this] {
    const QSizeF room = targetObj->parentItem()->size() - targetObj->size();
    targetObj->setPosition({room.width() * Random::Below(100) / 100, room.height() * Random::Below(100) / 100});
  });
  Button("DoAlign", "Align", [this] { DoAlign(); });
}

void TestAlignController::Start() {
  EveryFrame([this] { DoAlign(); });
}

void TestAlignController::DoAlign() {
  // A position counts from the item's own parent, so the target's corner is mapped into the
  // source's parent; the two may have different parents.
  if (sourceObj && targetObj) sourceObj->setPosition(sourceObj->parentItem()->mapFromItem(targetObj, {}));
}

void TestInputKey::ListControls() { Group("Press any key", 1); }

void TestInputKey::Start() { qWarning("TestInputKey logs every key"); }

void TestInputKey::OnKey(int key) { qInfo().noquote() << "Key down :" << QKeySequence(key).toString(); }

void TestIns::ListControls() {
  Group("", 1);
  Button("_DoInstantiate", "One more row (key A)", [this] { _DoInstantiate(1); });
}

void TestIns::Start() {
  constexpr int darts = 2, scores = 180;
  for (int dart = 0; dart < darts; ++dart) qWarning("RandomNumber: %d", _TestRecords.emplace_back(Random::Below(scores)));
  for (const int score : _TestRecords) qWarning("Arr: %d", score);
}

void TestIns::_DoInstantiate(int maxRound) {
  constexpr int dartsInRound = 3;
  for (int round = 1; round <= maxRound; ++round) {
    // Rounds count from 1 in each call, so each call with 1 adds R1 again from the same first
    // darts. With two darts drawn, mid returns two and the third cell stays blank.
    const QList<int> darts = _TestRecords.mid(dartsInRound * (round - 1), dartsInRound);
    QStringList cells = {QString("R%1").arg(round)};
    for (int dart = 0; dart < dartsInRound; ++dart) cells << (dart < darts.size() ? QString::number(darts[dart]) : "");
    // Without darts the sum is 0.
    cells << QString::number(std::reduce(darts.begin(), darts.end()));
    rows = QVariantList(rows) << QVariantMap{{"isOdd", round % 2 == 1}, {"cells", cells}};
  }
}

void TestSwitchImage::ListControls() { Group("Drag a picture onto another, or tap it", 1); }

void TestSwitchImage::OnDragToObject(const QString& source, const QString& target) {
  qInfo().noquote() << QString("TestSwitchImage : (%1) ---> (%2)").arg(source, target);
}

void TestUI_ShowButtons::ListControls() {
  Group("", 3);
  for (const int index : {0, 1, 2})
    Switch(
        QString("ShowPanel_%1").arg(index), QString::number(index), [this, index] { return panel == index; },
        [this, index] { panel = index; });
  Group("", 1);
  Button("ShowTopLevelPanel", "Top-level panel", [this] { isTopLevelShown = true; });
}

void SwitchObjTool::ListControls() {
  showDefault_QUILLMARK = true;
  Group("", 1);
  Switch(
      "ShowDefault_QUILLMARK", "Keep the default objects", [this] { return showDefault_QUILLMARK.value(); },
      [this] { showDefault_QUILLMARK = !showDefault_QUILLMARK; });
}
