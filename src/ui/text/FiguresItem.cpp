/*
 * Derives the item's implicit size from its text and leaves the drawing to a LetteringNode. Layout
 * and drawing both use FittedHeight, so they agree.
 */
#include "ui/text/FiguresItem.h"
#include "ui/text/LetteringNode.h"

FiguresItem::FiguresItem() {
  setFlag(ItemHasContents);
  connect(this, &FiguresItem::colorChanged, this, &QQuickItem::update);
  for (auto changed : {&FiguresItem::textChanged, &FiguresItem::sizeChanged, &FiguresItem::roomChanged})
    connect(this, changed, this, &FiguresItem::Measure);
}

void FiguresItem::Measure() {
  if (text != lettering.Text()) lettering = Lettering(text);
  setImplicitSize(lettering.Width() * FittedHeight(), FittedHeight());
  update();
}

qreal FiguresItem::FittedHeight() const {
  if (!std::isfinite(digitHeight) || digitHeight < 0) return 0;  // as in a layout that has no size yet
  // A width of 3 at height 20 in a room of 30 gives 10. An empty text has width 0 and never gets
  // to the division.
  return room > 0 && lettering.Width() * digitHeight > room ? room / lettering.Width() : digitHeight;
}

void FiguresItem::itemChange(ItemChange change, const ItemChangeData& data) {
  // The node compares the pixel ratio itself, but only when it is shown again.
  if (change == ItemDevicePixelRatioHasChanged) update();
  QQuickItem::itemChange(change, data);
}

QSGNode* FiguresItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  // old is what this method returned before, so the cast holds.
  auto* node = old ? static_cast<LetteringNode*>(old) : new LetteringNode;
  node->Show(window(), lettering, FittedHeight(), color);
  return node;
}
