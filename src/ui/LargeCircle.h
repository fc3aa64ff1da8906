#pragma once
#include <QQuickItem>

// A filled circle around the item's origin, that may be far larger than the screen. Without a GPU a round Rectangle is
// first drawn whole into a picture, anew for each size.
class LargeCircle : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(qreal radius MEMBER radius NOTIFY changed)
  Q_PROPERTY(QColor color MEMBER color NOTIFY changed)

public:
  LargeCircle();

signals:
  void changed();

protected:
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
  qreal radius = 0;
  QColor color;
};
