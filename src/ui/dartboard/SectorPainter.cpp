/*
 * Draws sectors with a QPainter. Show turns them into outlines once, and render fills those that
 * touch the area to be repainted, as often as the renderer asks.
 */
#include "ui/dartboard/SectorPainter.h"
#include <QPainter>
#include <QQuickWindow>

static QRectF Square(qreal radius) { return {-radius, -radius, 2 * radius, 2 * radius}; }

static QPainterPath OutlineOf(const Sector& sector) {
  QPainterPath path;
  if (sector.IsWholeRing()) {
    // The path's odd-even filling leaves the inner circle open.
    path.addEllipse(Square(sector.outer));
    path.addEllipse(Square(sector.inner));
    return path;
  }
  // QPainterPath counts angles counter-clockwise, hence the signs. A sector from -99 over 18
  // degrees runs from 99 to 81 outside, then back inside; arcTo and closeSubpath add the straight
  // sides.
  path.arcMoveTo(Square(sector.outer), -sector.start);
  path.arcTo(Square(sector.outer), -sector.start, -sector.sweep);
  path.arcTo(Square(sector.inner), -sector.start - sector.sweep, sector.sweep);
  path.closeSubpath();
  return path;
}

void SectorPainter::Show(const std::vector<Sector>& sectors) {
  shapes.clear();
  qreal reach = 0;
  for (const Sector& sector : sectors) {
    shapes.emplace_back(OutlineOf(sector), sector.color);
    reach = std::max(reach, sector.outer);
  }
  // One unit more, for the soft edge around the outermost ring.
  bounds = Square(reach + 1);
  markDirty(DirtyMaterial);
}

void SectorPainter::render(const RenderState* state) {
  auto* painter = static_cast<QPainter*>(window->rendererInterface()->getResource(window, QSGRendererInterface::PainterResource));
  const QRegion* stale = state->clipRegion();
  const bool isClipped = stale && !stale->isEmpty();
  if (isClipped) painter->setClipRegion(*stale);  // in the window's coordinates, so before the transform
  const QTransform place = matrix()->toTransform();
  painter->setTransform(place);
  // A render node has to apply its ancestors' opacity itself.
  painter->setOpacity(inheritedOpacity());
  painter->setRenderHint(QPainter::Antialiasing);
  for (const auto& [outline, color] : shapes)
    if (!isClipped || stale->intersects(place.mapRect(outline.controlPointRect()).toAlignedRect()))
      painter->fillPath(outline, color);
}
