#include "ui/LargeCircle.h"
#include <QQuickWindow>
#include "ui/dartboard/SectorMesh.h"
#include "ui/dartboard/SectorPainter.h"

LargeCircle::LargeCircle() {
  setFlag(ItemHasContents);
  connect(this, &LargeCircle::changed, this, &QQuickItem::update);
}

QSGNode* LargeCircle::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  const std::vector<Sector> whole = {{0, radius, 0, 360, color}};
  if (window()->rendererInterface()->graphicsApi() == QSGRendererInterface::Software) {
    auto* painter = old ? static_cast<SectorPainter*>(old) : new SectorPainter(window());
    painter->Show(whole);
    return painter;
  }
  auto* mesh = old ? static_cast<SectorMesh*>(old) : new SectorMesh;
  mesh->Show(whole, window()->effectiveDevicePixelRatio());
  return mesh;
}
