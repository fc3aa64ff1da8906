/*
 * Draws one ring of coloured fields from the shares and colours it is given, by way of
 * DrawSectors. A changed property or width repaints it; the height plays no part.
 */
#include "ui/dartboard/RingFace.h"
#include <QtMath>
#include "ui/dartboard/BoardFace.h"
#include "ui/dartboard/SectorNode.h"

constexpr qreal fieldDegrees = 18;

RingFace::RingFace() {
  setFlag(ItemHasContents);
  connect(this, &RingFace::changed, this, &QQuickItem::update);
  connect(this, &QQuickItem::widthChanged, this, &QQuickItem::update);
}

QVariantList RingFace::Order() { return BoardFace::Order(); }

std::vector<Sector> RingFace::Sectors() const {
  std::vector<Sector> sectors;
  const qreal inner = (from * width() + wire) / 2, outer = (to * width() - wire) / 2;
  // Too small a ring, or too thick a wire, leaves nothing to draw.
  if (outer <= inner) return sectors;
  // At a width of 200, shares of 0.5 and 0.75 and a wire of 2, the ring goes from 51 to 74 and a
  // field sweeps about 16.2 degrees.
  const qreal sweep = fieldDegrees - qRadiansToDegrees(2 * wire / (inner + outer));
  for (int field = 0; field < colors.size(); ++field)
    if (const auto color = colors[field].value<QColor>(); color.isValid())
      sectors.push_back({inner, outer, field * fieldDegrees - 90 - sweep / 2, sweep, color});
  return sectors;
}

QSGNode* RingFace::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  auto* root = old ? static_cast<QSGTransformNode*>(old) : new QSGTransformNode;
  root->setMatrix(QTransform::fromTranslate(width() / 2, width() / 2));
  QSGNode* fields = DrawSectors(root->firstChild(), *window(), Sectors());
  if (!old) root->appendChildNode(fields);
  return root;
}
