#pragma once
#include <map>
#include "ui/effects/EffectAnimation.h"

// The backgrounds that players have chosen to stand behind their turns. Each is read once, and kept for the game.
class GameBackgrounds {
public:
  EffectAnimation* Of(const QString& inGameBackground);  // none for the plain arena
  static QString FilmOf(const QString& file);            // a game's own: its whole path, or nothing if it isn't there

private:
  std::map<BundlePtr, std::unique_ptr<EffectAnimation>> read;
};
