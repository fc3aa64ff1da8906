#pragma once
#include <QQuickItem>
#include "engine/Fields.h"

// A place whose picture a finger can carry to another DragImage with the same parent. The place stays where it is: what it
// shows follows `shift`.
class DragImage : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT

public:
  enum class DropImageMoveToType { Common, Start, Target };  // it stays where it was dropped, goes back, or snaps onto the other
  Q_ENUM(DropImageMoveToType)

private:
  FIELD(int, place) = 0;  // what a drop reports
  FIELD(bool, lock_X) = false;
  FIELD(bool, lock_Y) = false;
  FIELD(DropImageMoveToType, dropMoveTo) = DropImageMoveToType::Start;
  FIELD(bool, clickEnlarge) = true;  // a tap adds addSize to its growth; the one that would reach maxSize takes all back
  FIELD(QSizeF, addSize) = {0, 0};
  FIELD(QSizeF, maxSize) = {0, 0};
  STATE(DragImage, QSizeF, growth);  // for its size to follow
  STATE(DragImage, bool, canDrag);   // a drag that begins or ends without it has no effect
  STATE(DragImage, QPointF, shift);
  STATE(DragImage, bool, isDraging);
  STATE(DragImage, bool, isTrigering);  // another one is held over it

public:
  DragImage();

signals:
  void draggedToObjectByIndex(int source, int target);

protected:
  void mousePressEvent(QMouseEvent* event) override;
  void mouseMoveEvent(QMouseEvent* event) override;
  void mouseReleaseEvent(QMouseEvent* event) override;
  void mouseUngrabEvent() override;

private:
  DragImage* MostOverlapped() const;
  void Enlarge();
  void HoldOver(DragImage* other);

  QPointF pressedAt;
  QPointF pos_BeginDrag;
  QPointer<DragImage> collision;
};
