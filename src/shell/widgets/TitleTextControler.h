#pragma once
#include "engine/Script.h"

// The title of the screens before a game.
class TitleTextControler : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, saysMatch) = false;  // in a match its length stands in place of "New game"
  STATE(TitleTextControler, QString, title);

protected:
  void Wake() override;

private:
  void ShowTitle();
};
