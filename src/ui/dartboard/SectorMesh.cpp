/*
 * Builds one triangle mesh from sectors, with soft edges made of vertex colours that run out to
 * clear. Show lets Mesh lay spokes of four points across each sector and join neighbouring spokes,
 * then copies the result into the node's geometry.
 */
#include "ui/dartboard/SectorMesh.h"
#include <QSGVertexColorMaterial>
#include <QtMath>

namespace {

constexpr qreal degreesPerStep = 2.5;
constexpr int pointsPerSpoke = 4;  // clear, solid, solid, clear

struct Mesh {
  std::vector<QSGGeometry::ColoredPoint2D> points;
  // Sixteen bits reach 65536 points. A closed board without wires takes 80 sectors of 44 points
  // and two whole rings of 588, 4696 together.
  std::vector<quint16> corners;

  // A line of points across the ring, moved sideways by `shift`.
  void AddSpoke(const Sector& sector, qreal degrees, qreal shift, qreal fade, QRgb color) {
    const QPointF out(std::cos(qDegreesToRadians(degrees)), std::sin(qDegreesToRadians(degrees)));
    const QPointF side = QPointF(-out.y(), out.x()) * shift;
    // A disc has no inner edge to fade. Its two inner points fall together at the centre, which
    // stays solid.
    const qreal innerFade = sector.inner > 0 ? fade : 0;
    const std::pair<qreal, QRgb> stops[pointsPerSpoke] = {
        {sector.inner - innerFade, 0}, {sector.inner + innerFade, color}, {sector.outer - fade, color}, {sector.outer + fade, 0}};
    for (const auto& [radius, rgba] : stops) {
      const QPointF at = out * radius + side;
      points.emplace_back().set(at.x(), at.y(), qRed(rgba), qGreen(rgba), qBlue(rgba), qAlpha(rgba));
    }
  }

  void JoinSpokes(size_t first) {
    for (size_t point = first; point + pointsPerSpoke < points.size(); ++point) {
      // The outermost point of a spoke has no neighbour farther out. The test holds for any
      // sector, as points come in fours.
      if ((point + 1) % pointsPerSpoke == 0) continue;
      // Two triangles for each cell: from point 0 they are 0, 1, 4 and 1, 4, 5.
      for (int corner : {0, 1, pointsPerSpoke, 1, pointsPerSpoke, pointsPerSpoke + 1}) corners.push_back(point + corner);
    }
  }

  void Add(const Sector& sector, qreal fade) {
    const size_t first = points.size();
    // The scene graph blends premultiplied colours, in which clear is plain 0.
    const QRgb color = qPremultiply(sector.color.rgba());
    // A whole ring's ends meet, and a fade there would show as a seam.
    const qreal endFade = sector.IsWholeRing() ? 0 : fade;
    const int steps = qCeil(sector.sweep / degreesPerStep);
    AddSpoke(sector, sector.start, -endFade, fade, 0);
    // The shift goes from `endFade` to its negative, so both ends are solid half a pixel inside
    // the edge and clear half a pixel outside.
    for (int step = 0; step <= steps; ++step)
      AddSpoke(sector, sector.start + sector.sweep * step / steps, endFade * (1 - 2.0 * step / steps), fade, color);
    AddSpoke(sector, sector.start + sector.sweep, endFade, fade, 0);
    JoinSpokes(first);
  }
};

}  // namespace

SectorMesh::SectorMesh() {
  setGeometry(new QSGGeometry(QSGGeometry::defaultAttributes_ColoredPoint2D(), 0));
  geometry()->setDrawingMode(QSGGeometry::DrawTriangles);
  setMaterial(new QSGVertexColorMaterial);
  setFlags(OwnsGeometry | OwnsMaterial);
}

void SectorMesh::Show(const std::vector<Sector>& sectors, qreal pixelRatio) {
  Mesh mesh;
  for (const Sector& sector : sectors) mesh.Add(sector, 0.5 / pixelRatio);
  geometry()->allocate(mesh.points.size(), mesh.corners.size());
  std::ranges::copy(mesh.points, geometry()->vertexDataAsColoredPoint2D());
  std::ranges::copy(mesh.corners, geometry()->indexDataAsUShort());
  // The scene graph doesn't notice writes into the vertex data by itself.
  markDirty(DirtyGeometry);
}
