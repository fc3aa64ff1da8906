#pragma once
#include <QQuickItem>
#include "engine/Ref.h"

// Takes fingers, several at a time, and a mouse; it decides for every control which touch counts as a tap. Each does, however
// quickly it follows another, but for two: the second half of a double tap means what stood there at the first, and does nothing
// to what that has brought up; and a finger that rests on the screen while others tap does nothing when it leaves.
class PressArea : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  // Hides the item's own, as a button that is off keeps the focus.
  Q_PROPERTY(bool enabled READ IsOn WRITE SetOn NOTIFY enabledChanged)
  Q_PROPERTY(bool pressed READ IsPressed NOTIFY pressesChanged)
  Q_PROPERTY(bool containsPress READ ContainsPress NOTIFY pressesChanged)  // a finger that lifts now taps it
  Q_PROPERTY(QPointF finger READ Finger NOTIFY pressesChanged)             // where the last one is, or was
  Q_PROPERTY(bool resting MEMBER isResting)                                // fingers still mean what stood there before
  Q_PROPERTY(bool round MEMBER isRound)                                    // so is the mark that shows its focus
  Q_PROPERTY(bool preventStealing READ keepTouchGrab WRITE KeepFingers)    // no list scrolls with a finger from here

public:
  PressArea();

  bool IsOn() const { return isOn; }
  void SetOn(bool on);
  bool IsPressed() const { return !presses.empty(); }
  bool ContainsPress() const;
  QPointF Finger() const { return finger; }
  void KeepFingers(bool keep);

signals:
  void enabledChanged();
  void pressesChanged();
  void touched(QPointF at);  // a finger has come down
  void clicked(QPointF at);
  void keyed();  // the same by the keyboard, while it has the focus

protected:
  void itemChange(ItemChange change, const ItemChangeData& data) override;
  void keyPressEvent(QKeyEvent* event) override;
  void touchEvent(QTouchEvent* event) override;
  void touchUngrabEvent() override;
  void mousePressEvent(QMouseEvent* event) override;
  void mouseMoveEvent(QMouseEvent* event) override;
  void mouseReleaseEvent(QMouseEvent* event) override;
  void mouseDoubleClickEvent(QMouseEvent* event) override;
  void mouseUngrabEvent() override;

private:
  struct Press {
    int finger;
    quint64 since;
    int tapsBefore;
    bool isMeantForAnother;
  };

  void OnPoint(const QEventPoint& point, int id, quint64 time);
  void Begin(int id, const QEventPoint& point, quint64 time);
  void End(int id, quint64 time);
  void Drop(int id);
  void Tap(quint64 time);
  bool IsBroughtUpByLastTap(const QEventPoint& point, quint64 time) const;
  void ShowFocus(bool has);

  bool isOn = true;
  bool isResting = false;
  bool isRound = false;
  Ref<QQuickItem> focusMark;
  int shownAfterTaps = 0;
  QPointF finger;
  std::vector<Press> presses;
};
