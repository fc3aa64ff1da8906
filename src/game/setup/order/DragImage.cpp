/*
 * Lets a finger carry a picture by changing `shift`, and reports a drop on another DragImage by
 * signal. A press notes where finger and shift were, moves work out the shift from both and mark
 * the sibling most covered, and release settles the shift by dropMoveTo. Losing the grab undoes
 * the drag without a signal.
 */
#include "game/setup/order/DragImage.h"
#include <QGuiApplication>
#include <QStyleHints>
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

DragImage::DragImage() {
  canDrag = true;
  growth = QSizeF(0, 0);
  setAcceptedMouseButtons(Qt::LeftButton);
  setKeepMouseGrab(true);
}

void DragImage::mousePressEvent(QMouseEvent* event) {
  if (!canDrag) return;
  pressedAt = event->scenePosition();
  pos_BeginDrag = shift;
  isDraging = true;
  GlobalPlaySoundsSystem::PlaySelectAudio();
}

void DragImage::mouseMoveEvent(QMouseEvent* event) {
  if (!isDraging) return;
  const QPointF way = event->scenePosition() - pressedAt;
  // Reckoned from the press and not from the last move, so no error adds up; a locked axis keeps
  // the shift it began with.
  shift = pos_BeginDrag + QPointF(lock_X ? 0 : way.x(), lock_Y ? 0 : way.y());
  HoldOver(MostOverlapped());
}

void DragImage::mouseReleaseEvent(QMouseEvent* event) {
  // A drag that loses canDrag on its way ends like a lost grab: the shift goes back and no drop is
  // reported.
  if (!isDraging || !canDrag) return mouseUngrabEvent();
  const bool isTap = (event->scenePosition() - pressedAt).manhattanLength() < QGuiApplication::styleHints()->startDragDistance();
  if (isTap && clickEnlarge) Enlarge();
  // Kept because HoldOver(nullptr) clears `collision`, while the snap and the signal still need
  // the target.
  const DragImage* target = collision;
  HoldOver(nullptr);
  isDraging = false;
  if (dropMoveTo == DropImageMoveToType::Start) shift = pos_BeginDrag;
  // Shifts count from each item's own place: from a place at 0, a target at 100 with a shift of 10
  // takes a shift of 110.
  if (dropMoveTo == DropImageMoveToType::Target && target) shift = target->position() + target->shift - position();
  GlobalPlaySoundsSystem::PlayOptionAudio();
  if (target) emit draggedToObjectByIndex(place, target->place);
}

void DragImage::mouseUngrabEvent() {
  if (!isDraging) return;
  HoldOver(nullptr);
  isDraging = false;
  shift = pos_BeginDrag;
}

// Its own place counts too, so that a small slip of the finger swaps nothing.
DragImage* DragImage::MostOverlapped() const {
  const QRectF carried(position() + shift, size());
  const auto overlap = [&](const QPointF& corner, const QSizeF& extent) {
    const QRectF both = carried & QRectF(corner, extent);
    return both.width() * both.height();
  };

  DragImage* best = nullptr;
  double most = overlap(position() + pos_BeginDrag, size());
  for (QQuickItem* sibling : parentItem()->childItems()) {
    auto* other = qobject_cast<DragImage*>(sibling);
    if (!other || other == this || !other->isVisible()) continue;
    // Only a larger area wins, so on a tie the own place, or the earlier sibling, is kept.
    if (const double area = overlap(other->position() + other->shift, other->size()); area > most) {
      most = area;
      best = other;
    }
  }
  return best;
}

void DragImage::Enlarge() {
  const QSizeF larger = size() + addSize;
  growth = larger.width() < maxSize.width() && larger.height() < maxSize.height() ? growth.value() + addSize : QSizeF(0, 0);
}

void DragImage::HoldOver(DragImage* other) {
  if (collision == other) return;
  if (collision) collision->isTrigering = false;
  collision = other;
  if (other) other->isTrigering = true;
}
