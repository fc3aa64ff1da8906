#include "pilot/Misfits.h"
#include <QRegularExpression>
#include <ranges>
#include "pilot/Items.h"
#include "ui/text/TextSource.h"

namespace {

constexpr double slack = 1.5;             // pixels
constexpr double leastSeen = 0.3;         // opacity
constexpr double leastCovering = 0.8;     // opacity
constexpr double emptyShareOfLine = 0.2;  // above the capitals, and below the base line

struct Drawn {
  QQuickItem* item;
  int order;     // of painting
  QRectF whole;  // on the screen
  QRectF seen;   // what clipping leaves of it
};

bool IsOfType(const QObject* object, QByteArrayView qmlType) {
  return QByteArrayView(object->metaObject()->className()).startsWith(qmlType);
}

double Opacity(const QQuickItem* item) { return item ? item->opacity() * Opacity(item->parentItem()) : 1; }
double Strength(const QQuickItem* item) { return Opacity(item) * item->property("color").value<QColor>().alphaF(); }
QRectF PlaceOf(const QQuickItem* item) { return item->mapRectToScene({{}, item->size()}); }
QRectF Shrunk(const QRectF& rect) { return rect.adjusted(slack, slack, -slack, -slack); }

// An effect brings its own pictures to write on. What says `isScenery` rolls through a window, which is meant to cut it.
bool IsInEffect(const QQuickItem* item) {
  return item && (IsOfType(item, "EffectShow") || item->property("isScenery").toBool() || IsInEffect(item->parentItem()));
}

// Where the letters are, which is often less than the item, and may be more. Empty for what is no text.
QRectF InkOf(const QQuickItem* item) {
  const bool isInput = item->inherits("QQuickTextInput"), isFigures = item->inherits("FiguresItem");
  if (!(isInput || isFigures || item->inherits("QQuickText")) || Items::OwnText(item).trimmed().isEmpty()) return {};
  QRectF ink = item->boundingRect();
  if (isFigures) return item->mapRectToScene({0, 0, item->implicitWidth(), item->implicitHeight()});
  if (isInput) ink &= QRectF({}, item->size());  // it scrolls by itself
  const double empty = emptyShareOfLine * ink.height() / std::max(1, item->property("lineCount").toInt());
  return item->mapRectToScene(ink.adjusted(0, empty, 0, -empty));
}

QRectF Clipped(QRectF rect, const QQuickItem* item) {
  for (; item; item = item->parentItem())
    if (item->clip()) rect &= PlaceOf(item);
  return rect;
}

bool IsCover(const QQuickItem* item) {
  if (IsOfType(item, "PressShield")) return item->property("modal").toBool();
  return item->inherits("QQuickRectangle") && Strength(item) >= leastCovering;
}

bool Hides(const Drawn& cover, const QRectF& place) {
  if (!cover.seen.contains(Shrunk(place))) return false;
  const double radius = cover.whole.width() / 2;
  if (2 * cover.item->property("radius").toDouble() < cover.item->width()) return true;
  return std::ranges::all_of(std::array{place.topLeft(), place.topRight(), place.bottomLeft(), place.bottomRight()},
                             [&](QPointF corner) { return QLineF(corner, cover.whole.center()).length() <= radius; });
}

// A panel or a pop-up is meant to lie over something. A row that lies over its neighbour is not.
bool IsOverlay(const QQuickItem* item) {
  if (IsOfType(item, "PressShield")) return true;
  if (std::ranges::any_of(item->childItems(), [](auto* child) { return IsOfType(child, "PressShield"); })) return true;
  while (item && !item->inherits("QQuickPopupItem")) item = item->parentItem();
  return item;
}

bool Scrolls(const QQuickItem* item, const char* content, double size) {
  return item->inherits("QQuickFlickable") && item->property(content).toDouble() > size;
}

// A text without its figures, and without whatever may be added or left out where it breaks into lines.
QString LettersOf(QString text) {
  static const QRegularExpression others("[\\d.,:%/{}\\s\\-\u00ad\u200b]+");
  return text.remove(others);
}

// Words of the app, and figures. What people type, such as a name, may be longer than any place for it.
bool IsAppsOwn(const QString& text) {
  const auto ids = std::views::iota(0, 5000);  // more than there are
  const auto isKnown = [&](const QString& part) {
    const QString letters = LettersOf(part);
    return letters.isEmpty() || letters == "PPD" || letters == "MPR" ||
           std::ranges::any_of(ids, [&](int id) { return LettersOf(TextSource::Text(id)) == letters; });
  };
  return std::ranges::all_of(
      text.split("·"), [&](const QString& part) { return isKnown(part) || std::ranges::all_of(part.split("\n"), isKnown); });
}

// The clipping item or the screen that cuts a text off, or none.
const QQuickItem* Cutter(const Drawn& text, const QQuickItem* screen) {
  const QRectF ink = Shrunk(text.whole);
  bool scrollsX = false, scrollsY = false;
  for (const QQuickItem* item = text.item; item; item = item->parentItem()) {
    scrollsX |= Scrolls(item, "contentWidth", item->width());
    scrollsY |= Scrolls(item, "contentHeight", item->height());
    if (!item->clip() && item != screen) continue;
    const QRectF room = PlaceOf(item);
    if (!scrollsX && (ink.left() < room.left() || ink.right() > room.right())) return item;
    if (!scrollsY && (ink.top() < room.top() || ink.bottom() > room.bottom())) return item;
  }
  return nullptr;
}

QString PathOf(const QQuickItem* item) {
  constexpr int mostNames = 3;
  QStringList names;
  for (; item && names.size() < mostNames; item = item->parentItem())
    if (const QString name = Items::NameOf(item); !name.isEmpty()) names.prepend(name);
  return names.join('/');
}

QString Described(const Drawn& text) {
  const QRect place = text.whole.toRect();
  return QString("%1 \"%2\" ").arg(PathOf(text.item), Items::OwnText(text.item).simplified().left(40)) +
         QString("(%1,%2 %3x%4)").arg(place.x()).arg(place.y()).arg(place.width()).arg(place.height());
}

}  // namespace

QStringList Misfits(QQuickItem* screen) {
  QList<Drawn> texts, covers;
  int order = 0;
  for (QQuickItem* item : Items::ShownIn(screen)) {
    ++order;
    if (IsCover(item))
      covers << Drawn{item, order, PlaceOf(item), Clipped(PlaceOf(item), item)};
    else if (const QRectF ink = InkOf(item); !ink.isEmpty() && Strength(item) >= leastSeen && !IsInEffect(item))
      texts << Drawn{item, order, ink, Clipped(ink, item)};
  }
  auto isHidden = [&](const Drawn& text, const QRectF& part, bool byOverlay) {
    return std::ranges::any_of(covers, [&](const Drawn& cover) {
      return cover.order > text.order && Hides(cover, part) && (!byOverlay || IsOverlay(cover.item));
    });
  };
  texts.removeIf([&](const Drawn& text) {
    const QRectF onScreen = text.seen & PlaceOf(screen);
    if (onScreen.isEmpty()) return text.seen.isEmpty() || isHidden(text, PlaceOf(screen), false);
    return isHidden(text, onScreen, false);
  });

  QStringList misfits;
  for (const Drawn& text : texts) {
    if (text.item->property("truncated").toBool() && IsAppsOwn(Items::OwnText(text.item)))
      misfits << Described(text) + " is cut short";
    if (const QQuickItem* cutter = Cutter(text, screen))
      misfits << Described(text) + (cutter == screen ? " lies outside the screen" : " is cut by " + PathOf(cutter));
    for (const Drawn& below : texts) {
      if (below.order >= text.order) break;
      const QRectF both = text.seen & below.seen;
      if (std::min(both.width(), both.height()) > slack && !isHidden(below, both, true))
        misfits << Described(text) + " lies over " + Described(below);
    }
  }
  return misfits;
}
