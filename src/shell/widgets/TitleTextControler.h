#pragma once
#include "engine/Script.h"

// The title of the screens before a game.
class TitleTextControler : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(TitleTextControler, QString, title);

protected:
  void Wake() override;

private:
  void ShowTitle();
};
