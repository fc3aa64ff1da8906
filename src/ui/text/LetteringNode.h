#pragma once
#include <QColor>
#include <QSGNode>

class Lettering;
class QQuickWindow;

// Draws a lettering as one picture, which is painted anew only when it looks different.
class LetteringNode : public QSGTransformNode {
public:
  void Show(QQuickWindow* window, const Lettering& lettering, qreal size, QColor color);
  void MoveTo(QPointF topLeft);

private:
  struct Look {
    QString text;
    qreal size = 0;
    qreal pixelRatio = 0;
    QColor color;
    bool operator==(const Look&) const = default;
  };
  Look shown;
};
