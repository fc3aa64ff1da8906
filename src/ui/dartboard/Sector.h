#pragma once
#include <QColor>

// A piece of a ring around the origin. Angles are degrees, clockwise from three o'clock.
struct Sector {
  qreal inner, outer;
  qreal start, sweep;
  QColor color;

  bool IsWholeRing() const { return sweep >= 360; }
};
