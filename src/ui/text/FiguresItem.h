/*
 * An item that sizes itself by its text and draws it through the scene graph. Writing a property
 * emits its signal, and that leads to a new measurement or, for the colour, to a repaint alone.
 */
#pragma once
#include <QColor>
#include <QQuickItem>
#include "ui/text/Lettering.h"

// Measures and draws what Figures.qml shows.
class FiguresItem : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString text MEMBER text NOTIFY textChanged)
  Q_PROPERTY(QColor color MEMBER color NOTIFY colorChanged)
  Q_PROPERTY(qreal size MEMBER digitHeight NOTIFY sizeChanged)
  Q_PROPERTY(qreal room MEMBER room NOTIFY roomChanged)

public:
  FiguresItem();

signals:
  void textChanged();
  void colorChanged();
  void sizeChanged();
  void roomChanged();

protected:
  void itemChange(ItemChange change, const ItemChangeData& data) override;
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
  void Measure();
  // digitHeight, or less where the text would be wider than room.
  qreal FittedHeight() const;

  QString text;
  QColor color;
  qreal digitHeight = 0;
  // The greatest width; 0 means no limit.
  qreal room = 0;
  // Kept, so that a new size needn't measure the text again.
  Lettering lettering;
};
