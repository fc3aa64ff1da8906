#pragma once
#include "engine/Script.h"

// A text that flies in and grows. Set `state` to start it, and bind the text to alpha, fontSize and position.
class TextMoveIn : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QString, text);
  FIELD(QVariantMap, fontSizeByTextCounts);  // {"3": 70}: a text of three characters ends at this size
  FIELD(double, duration) = 0.3;
  FIELD(bool, fadeInAlpha) = true;
  FIELD(bool, fadeInFontSize) = true;
  FIELD(bool, isMoveTo) = false;
  FIELD(int, fontSizeMin) = 50;
  FIELD(int, fontSizeMax) = 88;
  FIELD(QPointF, posStart) = {0, 3200};
  FIELD(QPointF, posEnd) = {1000, 2200};

  STATE(TextMoveIn, bool, state);
  STATE(TextMoveIn, double, alpha);
  STATE(TextMoveIn, int, fontSize);
  STATE(TextMoveIn, QPointF, position);

protected:
  void Wake() override;

private:
  void Fly();
  void Draw(double share);

  QPropertyNotifier starter;
  double startedAt = 0;
};
