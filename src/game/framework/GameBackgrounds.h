#pragma once
#include <map>
#include "ui/EffectAnimation.h"

// The backgrounds that players have chosen to stand behind their turns. Each is read once, and kept for the game.
class GameBackgrounds {
public:
  EffectAnimation* Of(const QString& inGameBackground);  // none for the plain arena

private:
  std::map<BundlePtr, std::unique_ptr<EffectAnimation>> read;
};
