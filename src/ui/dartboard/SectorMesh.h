#pragma once
#include <QSGGeometryNode>
#include <vector>
#include "ui/dartboard/Sector.h"

// Sectors for a GPU, as one mesh. Their edges fade out over one pixel, so they are smooth without multisampling.
class SectorMesh : public QSGGeometryNode {
public:
  SectorMesh();
  void Show(const std::vector<Sector>& sectors, qreal pixelRatio);
};
