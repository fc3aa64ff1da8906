#pragma once
#include <QColor>
#include "engine/Script.h"

// A short fade of a text or a picture that is bound to `color`.
class InfoUIColorEffect : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  enum AniType { NONE, COLOR, ALPHA };
  Q_ENUM(AniType)

  FIELD(AniType, aniType) = COLOR;
  FIELD(QColor, originColor) = Qt::white;
  FIELD(QColor, toColor) = Qt::white;
  FIELD(double, oriAlpha) = 0;
  FIELD(double, toAlpha) = 1;
  FIELD(double, dur) = 0.5;
  STATE(InfoUIColorEffect, QColor, color);
  STATE(InfoUIColorEffect, bool, isEnd);

public:
  InfoUIColorEffect();

  Q_INVOKABLE void Play();

private:
  void Follow(double seconds);
  QColor ColorAt(float share) const;
};
