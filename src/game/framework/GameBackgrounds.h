#pragma once
#include <QHash>
#include "engine/Pictures.h"

// The pictures that players have chosen to stand behind their turns: "background_NAME.png" or ".jpg", downloaded to the
// data folder's "Background" or packaged in assets/backgrounds. Each is read once.
class GameBackgrounds {
public:
  QUrl UrlOf(const QString& inGameBackground);  // empty for the default, which is the plain arena

private:
  QHash<QString, HeldPicture> pictures;
};
