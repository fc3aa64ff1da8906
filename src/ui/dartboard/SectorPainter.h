/*
 * Holds outlines and their colours between Show, which replaces them, and render, which paints
 * them.
 */
#pragma once
#include <QPainterPath>
#include <QSGRenderNode>
#include <vector>
#include "ui/dartboard/Sector.h"

class QQuickWindow;

// Sectors for the software renderer, which draws no meshes.
class SectorPainter : public QSGRenderNode {
public:
  explicit SectorPainter(QQuickWindow* window) : window(window) {}
  void Show(const std::vector<Sector>& sectors);

  void render(const RenderState* state) override;
  // Promises the renderer that nothing is painted outside rect(), so `bounds` must cover the
  // shapes.
  RenderingFlags flags() const override { return BoundedRectRendering; }
  QRectF rect() const override { return bounds; }

private:
  QQuickWindow* window;
  std::vector<std::pair<QPainterPath, QColor>> shapes;
  QRectF bounds;
};
