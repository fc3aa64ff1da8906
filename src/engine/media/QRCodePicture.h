#pragma once
#include <QtQml/qqmlregistration.h>
#include <QImage>
#include <QQuickPaintedItem>

// The dark modules of a text's QR code. What lies behind it must be light, up to its edges.
class QRCodePicture : public QQuickPaintedItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString text MEMBER text NOTIFY changed)
  Q_PROPERTY(QColor color MEMBER color NOTIFY changed)

public:
  QRCodePicture();
  void paint(QPainter* painter) override;

signals:
  void changed();

private:
  QString text;
  QColor color = Qt::black;
};
