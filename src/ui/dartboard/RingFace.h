#pragma once
#include <QQuickItem>
#include <vector>
#include "ui/dartboard/Sector.h"

// One ring of a round board that fills this item: twenty fields between two shares of its radius.
class RingFace : public QQuickItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(qreal from MEMBER from NOTIFY changed)
  Q_PROPERTY(qreal to MEMBER to NOTIFY changed)
  Q_PROPERTY(qreal wire MEMBER wire NOTIFY changed)
  Q_PROPERTY(QVariantList colors MEMBER colors NOTIFY changed)  // clockwise from the top; a field without one is left out
  Q_PROPERTY(QVariantList order READ Order CONSTANT)            // the board's numbers, likewise

public:
  RingFace();
  static QVariantList Order();

signals:
  void changed();

protected:
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;

private:
  std::vector<Sector> Sectors() const;

  qreal from = 0;
  qreal to = 1;
  qreal wire = 0;
  QVariantList colors;
};
