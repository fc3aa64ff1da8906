#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"

// The whole screen as a picture. As a script it takes one when it starts, for any number of items to show.
class ScreenShot : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(ScreenShot, QUrl, allscreen);

public:
  static void Grab(QObject* owner, std::function<void(const QImage&)> onTaken);  // with the next frame; null if it fails

protected:
  void Start() override;

private:
  HeldPicture held;
};
