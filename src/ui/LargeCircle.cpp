/*
 * Draws the circle as a single sector of 360 degrees, anew after each change of a property.
 */
#include "ui/LargeCircle.h"
#include "ui/dartboard/SectorNode.h"

LargeCircle::LargeCircle() {
  setFlag(ItemHasContents);
  connect(this, &LargeCircle::changed, this, &QQuickItem::update);
}

QSGNode* LargeCircle::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  return DrawSectors(old, *window(), {{0, radius, 0, 360, color}});
}
