#pragma once
#include <QPainterPath>
#include <QString>

// The outline of a text in the font for figures. Its digits are 1 high, from y = 0 to y = 1. Each sign takes the room of its
// ink alone, so that 501 has no hole before its 1.
class Lettering {
public:
  explicit Lettering(const QString& text = {});

  const QString& Text() const { return text; }
  qreal Width() const { return width; }
  QPainterPath Outline() const;

private:
  QString text;
  qreal width = 0;
};
