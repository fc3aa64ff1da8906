/*
 * Picks the node that suits the window's renderer, makes it on the first call and refills it
 * later.
 */
#include "ui/dartboard/SectorNode.h"
#include <QQuickWindow>
#include "ui/dartboard/SectorMesh.h"
#include "ui/dartboard/SectorPainter.h"

QSGNode* DrawSectors(QSGNode* old, QQuickWindow& window, const std::vector<Sector>& sectors) {
  if (window.rendererInterface()->graphicsApi() == QSGRendererInterface::Software) {
    // The cast is untested: `old` must come from this same branch.
    auto* painter = old ? static_cast<SectorPainter*>(old) : new SectorPainter(&window);
    painter->Show(sectors);
    return painter;
  }
  auto* mesh = old ? static_cast<SectorMesh*>(old) : new SectorMesh;
  mesh->Show(sectors, window.effectiveDevicePixelRatio());
  return mesh;
}
