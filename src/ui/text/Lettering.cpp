/*
 * Traces each sign once, scales it so that a digit is 1 high, and sets signs side by side by the
 * width of their ink. The constructor adds up widths and Outline places the signs by the same
 * steps, so Width fits what is drawn.
 */
#include "ui/text/Lettering.h"
#include <QFont>
#include <QHash>
#include <QTransform>

namespace {

// This and blankWidth are shares of a digit's height.
constexpr qreal spacing = 0.085;
constexpr qreal blankWidth = 0.2;
constexpr int fontSize = 1000;
constexpr qreal digitHeight = 0.7 * fontSize;

struct Glyph {
  QPainterPath outline;
  qreal width;
};

Glyph Trace(char32_t sign) {
  QFont font("Bebas Neue");
  font.setBold(true);
  font.setPixelSize(fontSize);
  font.setHintingPreference(QFont::PreferNoHinting);
  QPainterPath path;
  // With the baseline at digitHeight a digit reaches from 0 down to it, and the scaling below
  // makes that 0 to 1.
  path.addText(0, digitHeight, font, QString::fromUcs4(&sign, 1));
  // A space has no ink to measure.
  if (path.isEmpty()) return {{}, blankWidth};
  path = QTransform::fromScale(1 / digitHeight, 1 / digitHeight).map(path);
  const QRectF ink = path.boundingRect();
  return {path.translated(-ink.left(), 0), ink.width()};
}

// Reached from the render thread too, but only while the main thread waits for it.
Glyph GlyphOf(char32_t sign) {
  static QHash<char32_t, Glyph> known;
  auto found = known.find(sign);
  if (found == known.end()) found = known.insert(sign, Trace(sign));
  return *found;
}

}  // namespace

Lettering::Lettering(const QString& text) : text(text) {
  for (char32_t sign : text.toUcs4()) width += GlyphOf(sign).width + spacing;
  // No gap follows the last sign. An empty text would come to -0.085 without the max.
  width = std::max(0.0, width - spacing);
}

QPainterPath Lettering::Outline() const {
  QPainterPath path;
  // With the odd-even rule, places where outlines overlap would become holes.
  path.setFillRule(Qt::WindingFill);
  qreal x = 0;
  for (char32_t sign : text.toUcs4()) {
    const Glyph glyph = GlyphOf(sign);
    path.addPath(glyph.outline.translated(x, 0));
    x += glyph.width + spacing;
  }
  return path;
}
