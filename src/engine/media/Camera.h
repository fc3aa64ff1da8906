#pragma once
#include <QtQml/qqmlregistration.h>
#include <QImage>
#include <QQuickPaintedItem>
#include "engine/media/WebCameraProvider.h"

// One of the phone's cameras, which runs only while this item is shown. It draws the middle square of its picture.
class Camera : public QQuickPaintedItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CameraView)
  Q_PROPERTY(bool isFront MEMBER isFront NOTIFY chosen)  // where there is more than one
  Q_PROPERTY(int device MEMBER device NOTIFY chosen)     // these two as in WebCameraProvider::Wish
  Q_PROPERTY(int side MEMBER side)
  Q_PROPERTY(int count READ Count NOTIFY restarted)
  Q_PROPERTY(bool isBlind READ IsBlind NOTIFY pictureChanged)  // as in WebCameraProvider

public:
  static int Count() { return WebCameraProvider::Count(); }
  static void Simulate(const QImage& seen) { WebCameraProvider::Simulate(seen); }
  static QImage MiddleSquare(const QImage& picture);

  ~Camera() override;

  const QImage& Picture() const { return picture; }  // null while it doesn't run
  bool IsBlind() const { return source.IsBlind(); }
  void paint(QPainter* painter) override;

signals:
  void chosen();
  void restarted();
  void pictureChanged();

protected:
  void componentComplete() override;

private:
  void Restart();
  void ShowNewest();

  WebCameraProvider source;
  QImage picture;
  bool isFront = false;
  int device = -1;
  int side = 0;
};
