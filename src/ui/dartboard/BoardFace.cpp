/*
 * Turns a board's state into coloured ring sectors and numbers for the scene graph, and a point
 * back into the field under it. Drawing and hit testing share one table of ring measures, blended
 * by `opening` and scaled to the item, so what is seen and what is hit agree. A changed property
 * asks for a repaint; updatePaintNode then builds the sectors from the current state, hands them
 * to DrawSectors and puts the numbers on top. Slices count clockwise from the top, and angles run
 * clockwise because y points down.
 */
#include "ui/dartboard/BoardFace.h"
#include <QQmlInfo>
#include <QQuickWindow>
#include <QSet>
#include <QtMath>
#include <numeric>
#include "ui/dartboard/SectorNode.h"
#include "ui/text/Lettering.h"
#include "ui/text/LetteringNode.h"

// Millimetres from the centre, on the real board, on the open one, and on the one that has room for a finger.
struct BoardFace::Measure {
  // Millimetres() blends from `closed`, or from `roomy` in its place, to `open`: 99 and 168 give
  // 133.5 at an `opening` of 0.5.
  qreal closed, open, roomy;
};

// Rings meet without a gap, as one begins with the Measure that ends its neighbour. FieldAt relies
// on that and tests outer edges alone.
struct BoardFace::Ring {
  const char* prefix;
  Measure from, to;
  qreal dimming;  // open, the board is lit from inside: the farther out, the darker
};

namespace {

constexpr int slices = 20;
constexpr std::array<int, slices> numbers = {20, 1, 18, 4, 13, 6, 10, 15, 2, 17, 3, 19, 7, 16, 8, 11, 14, 9, 12, 5};
constexpr qreal sliceDegrees = 360.0 / slices;
constexpr qreal boardRadius = 202;
constexpr qreal numberHeight = 0.056;  // of the radius
constexpr qreal roomyNumberHeight = 0.072;
constexpr qreal widestWire = 0.016;  // of the radius: a small board keeps its narrow rings
constexpr qreal chaseTail = 5;       // slices

// The middle of a slice, not its edge: slice 0 is at -90, the top, and slice 5 at 0, three
// o'clock.
qreal AngleOf(int slice) { return slice * sliceDegrees - 90; }

QPointF DirectionOf(int slice) {
  const qreal angle = qDegreesToRadians(AngleOf(slice));
  return {std::cos(angle), std::sin(angle)};
}

}  // namespace

namespace measures {
constexpr BoardFace::Measure bull{6.35, 6.35, 15}, outerBull{15.9, 15.9, 34};
constexpr BoardFace::Measure tripleInner{99, 168, 80}, tripleOuter{107, 175, 110};
// Closed, the numbers stand outside the doubles, at 191 against 170. Open, they stand at 185,
// within the outer singles that reach from 175 to 195.
constexpr BoardFace::Measure doubleInner{162, 195, 149}, doubleOuter{170, 202, 177}, number{191, 185, 189.5};
constexpr BoardFace::Measure edge{boardRadius, boardRadius, boardRadius};
}  // namespace measures

constexpr BoardFace::Ring doubles{"D", measures::doubleInner, measures::doubleOuter, 0.65};
constexpr BoardFace::Ring outerSingles{"O", measures::tripleOuter, measures::doubleInner, 0.4};
constexpr BoardFace::Ring triples{"T", measures::tripleInner, measures::tripleOuter, 0};
constexpr BoardFace::Ring innerSingles{"I", measures::outerBull, measures::tripleInner, 0.4};

BoardFace::BoardFace() {
  setFlag(ItemHasContents);
  connect(this, &BoardFace::changed, this, &QQuickItem::update);
  // `hub` depends on the shape alone, so bindings to it aren't evaluated again when just a colour
  // or a light changes.
  connect(this, &BoardFace::shapeChanged, this, &QQuickItem::update);
}

void BoardFace::Light(const QStringList& fields) {
  if (lit == fields) return;
  lit = fields;
  // An unknown name is kept all the same; it matches no field when the colours are chosen.
  for (const QString& field : fields) WarnOf(field);
  emit changed();
}

void BoardFace::Strike(const QString& field) {
  if (hit == field) return;
  hit = field;
  WarnOf(field);
  emit changed();
}

// It would stay dark, and nobody would know why.
void BoardFace::WarnOf(const QString& field) const {
  // Built once, on the first call. A bare number stands for both singles of its slice, and the
  // empty name is for no hit. The dart names of Points, such as "S20", don't belong here.
  static const QSet<QString> fields = [] {
    QSet<QString> all = {"", "MISS", "25", "BULL"};
    for (const int number : numbers)
      for (const char* ring : {"", "D", "T", "I", "O"}) all << ring + QString::number(number);
    return all;
  }();
  if (!fields.contains(field)) qmlWarning(this) << "no board has the field " << field;
}

qreal BoardFace::Hub() const { return Pixels(measures::tripleInner); }

QVariantList BoardFace::Order() { return QVariantList(numbers.begin(), numbers.end()); }

QString BoardFace::FieldAt(QPointF point) const {
  const QPointF offset = point - boundingRect().center();
  const qreal distance = std::hypot(offset.x(), offset.y());
  if (distance < Pixels(measures::bull)) return "BULL";
  if (distance < Pixels(measures::outerBull)) return "25";
  // Rounding picks the nearest middle, and adding `slices` keeps the remainder from being
  // negative. At -162 degrees, (-162 + 90) / 18 is -4, which becomes slice 16, the 14.
  const int slice =
      (qRound((qRadiansToDegrees(std::atan2(offset.y(), offset.x())) - AngleOf(0)) / sliceDegrees) + slices) % slices;
  // From the inside out, so the first outer edge beyond the point decides. Another order would
  // give wrong rings.
  for (const Ring* ring : {&innerSingles, &triples, &outerSingles, &doubles})
    if (distance < Pixels(ring->to)) return ring->prefix + QString::number(numbers[slice]);
  return distance <= Pixels(measures::edge) ? "MISS" : "";
}

QVariantList BoardFace::Points() const {
  QVariantList points;
  auto add = [&](const QString& name, const Measure& from, const Measure& to, int slice) {
    // Closed, T20 lies midway between 99 and 107: 103 / 202 puts it at 0, -0.51, straight above
    // the centre.
    const QPointF at = DirectionOf(slice) * std::midpoint(Millimetres(from), Millimetres(to)) / boardRadius;
    points << QVariantMap{{"name", name}, {"at", at}};
  };
  for (const Ring* ring : {&doubles, &outerSingles, &triples, &innerSingles})
    for (int slice = 0; slice < slices; ++slice) add(ring->prefix + QString::number(numbers[slice]), ring->from, ring->to, slice);
  // A plain single shares its place with the outer one.
  for (int slice = 0; slice < slices; ++slice)
    add("S" + QString::number(numbers[slice]), outerSingles.from, outerSingles.to, slice);
  // Two empty measures are zero millimetres, the centre itself, so the slice doesn't matter.
  add("DB", {}, {}, 0);
  add("SB", measures::bull, measures::outerBull, 0);
  add("MISS", measures::doubleOuter, measures::edge, 0);
  return points;
}

void BoardFace::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickItem::geometryChange(now, before);
  if (now.size() != before.size()) emit shapeChanged();
}

qreal BoardFace::Millimetres(const Measure& measure) const {
  return std::lerp(roomy ? measure.roomy : measure.closed, measure.open, opening);
}

qreal BoardFace::Pixels(const Measure& measure) const { return Millimetres(measure) / boardRadius * Radius(); }

QColor BoardFace::Dim(QColor color, qreal amount) const {
  const float share = std::clamp(amount, 0.0, 1.0);
  return QColor::fromRgbF(std::lerp(unlit.redF(), color.redF(), share), std::lerp(unlit.greenF(), color.greenF(), share),
                          std::lerp(unlit.blueF(), color.blueF(), share));
}

// A light wins over the field's own colour, and that over `resting`. A missing or unreadable entry
// in `colors` counts as none.
QColor BoardFace::ColorOf(const QString& field, QColor resting) const {
  if (IsLit(field)) return litColor;
  const QColor own = colors.value(field).value<QColor>();
  return own.isValid() ? own : resting;
}

QColor BoardFace::ColorOf(const Ring& ring, int slice) const {
  // Told apart by address, so callers must pass the ring constants themselves, not copies.
  const bool isSingle = &ring == &innerSingles || &ring == &outerSingles;
  // Singles and the narrow rings alternate in opposite step: slice 0 has dark singles with a
  // bright double and triple, slice 1 the reverse.
  const bool isBright = (slice % 2 == 1) == isSingle;
  const qreal glow = Glow(slice);
  const QColor resting = glow > 0 ? Dim(flash, glow) : Dim(isBright ? bright : dark, 1 - ring.dimming * opening);
  const QString number = QString::number(numbers[slice]);
  // Must come before the colours: otherwise one set for "I20" would win over a lit "20".
  if (isSingle && IsLit(number)) return litColor;
  return ColorOf(ring.prefix + number, isSingle ? ColorOf(number, resting) : resting);
}

// How strongly a slice flashes: 1 in the whole slice of the hit, less along the tail of the chase.
// Zero or below means no flash, and ColorOf tests for that.
qreal BoardFace::Glow(int slice) const {
  const bool hasPrefix = !hit.isEmpty() && hit[0].isLetter();
  // "T20" loses its letter and gives 20. "BULL", "MISS" and the empty name give 0, and "25" is no
  // slice's number, so none of them flashes a slice.
  if (QStringView(hit).mid(hasPrefix).toInt() == numbers[slice]) return 1;
  // With `chase` at 2, slice 2 gets 1, slice 1 gets 0.8 and slice 19, three behind across the top,
  // 0.4. Slice 3, just ahead, counts as 19 behind and falls below zero.
  return chase < 0 ? 0 : 1 - (chase - slice + slices) % slices / chaseTail;
}

std::vector<Sector> BoardFace::Sectors() const {
  std::vector<Sector> sectors;
  if (Radius() <= 0) return sectors;
  // Half a wire comes off both edges of a ring. The open triples are 7 mm of 202, or 0.035 of the
  // radius, so even the widest wire leaves them 0.019.
  const qreal inset = std::min(wire, widestWire * Radius()) / 2;
  const bool isOpen = opening >= 1;
  for (const Ring* ring : {&doubles, &outerSingles, &triples, &innerSingles}) {
    // Fully open, the middle is a hole as far as Hub(), without inner singles or bull.
    if (isOpen && ring == &innerSingles) continue;
    const qreal inner = Pixels(ring->from) + inset, outer = Pixels(ring->to) - inset;
    // The gap between neighbours is one wire wide at the ring's middle radius, (inner + outer) /
    // 2. A wire of 2 at radius 100 takes 0.02 radians, about 1.15 degrees.
    const qreal sweep = sliceDegrees - qRadiansToDegrees(4 * inset / (inner + outer));
    for (int slice = 0; slice < slices; ++slice)
      sectors.push_back({inner, outer, AngleOf(slice) - sweep / 2, sweep, ColorOf(*ring, slice)});
  }
  if (isOpen) return sectors;
  sectors.push_back({Pixels(measures::bull) + inset, Pixels(measures::outerBull) - inset, 0, 360, ColorOf("25", dark)});
  sectors.push_back({0, Pixels(measures::bull) - inset, 0, 360, ColorOf("BULL", bright)});
  return sectors;
}

// `first` must be followed by a LetteringNode for each slice; the cast below doesn't test it.
void BoardFace::ShowNumbers(QSGNode* first) const {
  const qreal size = (roomy ? roomyNumberHeight : numberHeight) * Radius();
  QSGNode* node = first;
  for (int slice = 0; slice < slices; ++slice, node = node->nextSibling()) {
    const Lettering lettering(QString::number(numbers[slice]));
    // Past half open, the outer single's current colour decides, so a number turns dark when its
    // field lights up.
    const bool isOnLight = opening > 0.5 && ColorOf(outerSingles, slice).lightnessF() > 0.45;
    const QPointF center = DirectionOf(slice) * Pixels(measures::number);
    auto* number = static_cast<LetteringNode*>(node);
    number->Show(window(), lettering, size, isOnLight ? unlit : numberColor);
    // Width() counts in heights, so this goes from the middle to the top left corner.
    number->MoveTo(center - QPointF(lettering.Width(), 1) * size / 2);
  }
}

// One node for all fields, and after it one for each number.
QSGNode* BoardFace::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  auto* root = old ? static_cast<QSGTransformNode*>(old) : new QSGTransformNode;
  const QMatrix4x4 centered(QTransform::fromTranslate(width() / 2, height() / 2));
  // Setting a matrix marks the node as changed even when it is the same.
  if (root->matrix() != centered) root->setMatrix(centered);
  QSGNode* fields = DrawSectors(root->firstChild(), *window(), Sectors());
  // The children are added once; later calls update them in place. They must be there before
  // ShowNumbers walks along them.
  if (!old) {
    root->appendChildNode(fields);
    for (int slice = 0; slice < slices; ++slice) root->appendChildNode(new LetteringNode);
  }
  ShowNumbers(fields->nextSibling());
  return root;
}
