#pragma once
#include "engine/Script.h"
#include "engine/media/Camera.h"

// The panel of codes: the user's own, and the scanner, which does what a code says and then rests for a while.
class QRCodeCamera : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(Camera*, camera) = nullptr;
  STATE(QRCodeCamera, QString, name);
  STATE(QRCodeCamera, QString, email);
  STATE(QRCodeCamera, QUrl, photo);
  STATE(QRCodeCamera, QString, ownCode);
  STATE(QRCodeCamera, bool, isResting);

signals:
  void finished();  // the code has done its work

protected:
  void Wake() override;
  void Start() override;

private:
  Steps Scan();
  void OnScanned(const QString& text);
};
