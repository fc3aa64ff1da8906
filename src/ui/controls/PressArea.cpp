#include "ui/controls/PressArea.h"
#include <QGuiApplication>
#include <QInputMethod>
#include <QStyleHints>
#include "engine/Scenes.h"

constexpr int mouse = -1;

// Of all areas, as a double tap may begin on one and end on another.
static struct {
  int count = 0;
  quint64 time = 0;
  QPointer<PressArea> taker;
  QPointF at;
} lastTap;

static quint64 DoubleTapTime() { return QGuiApplication::styleHints()->mouseDoubleClickInterval(); }

// A finger doesn't come down twice on the same spot: it may miss by 3 mm on a phone.
static bool IsSamePlace(QPointF first, QPointF second, QSizeF window) {
  return QLineF(first, second).length() < 0.045 * std::min(window.width(), window.height());
}

PressArea::PressArea() {
  setAcceptTouchEvents(true);
  setAcceptedMouseButtons(Qt::LeftButton);
}

void PressArea::SetOn(bool on) {
  if (isOn == on) return;
  isOn = on;
  emit enabledChanged();
}

void PressArea::KeepFingers(bool keep) {
  setKeepTouchGrab(keep);
  setKeepMouseGrab(keep);
}

bool PressArea::ContainsPress() const { return !presses.empty() && !presses.back().isMeantForAnother && contains(finger); }

void PressArea::itemChange(ItemChange change, const ItemChangeData& data) {
  if (change == ItemVisibleHasChanged || change == ItemSceneChange) shownAfterTaps = lastTap.count;
  if (change == ItemActiveFocusHasChanged) ShowFocus(data.boolValue);
  QQuickItem::itemChange(change, data);
}

// Most never have it, so the mark is made then.
void PressArea::ShowFocus(bool has) {
  Destroy(focusMark);
  QQmlEngine* engine = qmlEngine(this);
  if (!has || !activeFocusOnTab() || !engine) return;
  QQmlComponent source(engine, Scenes::UrlOf("Ui/FocusMark"));
  focusMark = Scenes::Get().Make(&source, this, {{"round", isRound}});
}

void PressArea::keyPressEvent(QKeyEvent* event) {
  const bool isPress = QList{Qt::Key_Space, Qt::Key_Return, Qt::Key_Enter, Qt::Key_Select}.contains(event->key());
  event->setAccepted(isPress && hasActiveFocus() && activeFocusOnTab());
  if (event->isAccepted() && !event->isAutoRepeat()) emit keyed();
}

void PressArea::OnPoint(const QEventPoint& point, int id, quint64 time) {
  finger = point.position();
  if (point.state() == QEventPoint::Pressed) Begin(id, point, time);
  emit pressesChanged();
  if (point.state() == QEventPoint::Released) End(id, time);
}

void PressArea::Begin(int id, const QEventPoint& point, quint64 time) {
  presses.push_back({id, time, lastTap.count, isResting || IsBroughtUpByLastTap(point, time)});
  emit touched(finger);
}

void PressArea::End(int id, quint64 time) {
  const auto press = std::ranges::find(presses, id, &Press::finger);
  if (press == presses.end()) return;
  const bool hasRested = lastTap.count != press->tapsBefore && time - press->since > DoubleTapTime();
  const bool isTap = isOn && !press->isMeantForAnother && !hasRested && contains(finger);
  Drop(id);
  if (isTap) Tap(time);
}

void PressArea::Drop(int id) {
  std::erase_if(presses, [id](const Press& press) { return press.finger == id; });
  emit pressesChanged();
}

void PressArea::Tap(quint64 time) {
  // A word that is still being typed counts, and the keyboard covers nothing that the tap brings up.
  QGuiApplication::inputMethod()->commit();
  QGuiApplication::inputMethod()->hide();
  // One that only keeps presses from what it covers brings nothing up.
  if (isSignalConnected(QMetaMethod::fromSignal(&PressArea::clicked)))
    lastTap = {lastTap.count + 1, time, this, mapToScene(finger)};
  emit clicked(finger);
}

// What stood there first has gone, or this has come over it.
bool PressArea::IsBroughtUpByLastTap(const QEventPoint& point, quint64 time) const {
  if (lastTap.taker == this && shownAfterTaps != lastTap.count) return false;
  if (time - lastTap.time > DoubleTapTime() || !IsSamePlace(lastTap.at, point.scenePosition(), window()->size())) return false;
  const PressArea* first = lastTap.taker;
  const bool isFirstStillThere = first && first->isVisible() && first->contains(first->mapFromScene(point.scenePosition()));
  return !isFirstStillThere || shownAfterTaps == lastTap.count;
}

void PressArea::touchEvent(QTouchEvent* event) {
  event->setAccepted(isOn);
  if (!isOn) return;
  for (const QEventPoint& point : event->points()) OnPoint(point, point.id(), event->timestamp());
}

void PressArea::touchUngrabEvent() {
  presses.clear();
  emit pressesChanged();
}

void PressArea::mousePressEvent(QMouseEvent* event) {
  event->setAccepted(isOn);
  if (isOn) OnPoint(event->point(0), mouse, event->timestamp());
}

void PressArea::mouseMoveEvent(QMouseEvent* event) { OnPoint(event->point(0), mouse, event->timestamp()); }

void PressArea::mouseReleaseEvent(QMouseEvent* event) { OnPoint(event->point(0), mouse, event->timestamp()); }

// Comes besides the press that it stands for.
void PressArea::mouseDoubleClickEvent(QMouseEvent* event) { event->setAccepted(isOn); }

void PressArea::mouseUngrabEvent() { Drop(mouse); }
