#pragma once
#include <QStringList>
#include "shell/GameTypes.h"

// The hit sounds of a hit-effect style.
class HitEffectSounds {
public:
  enum Hit { Single, Double, Triple, Triple20, SingleBull, DoubleBull, Count };

  HitEffectSounds();                                   // the app's own
  explicit HitEffectSounds(const QStringList& names);  // in the order of Hit; the app's own unless all six can be played

  // Makes them the sounds of the darts to come, except in games that bring their own.
  void ChangeSoundByHitEffect(GAME_TYPE gameType) const;

  QStringList clips;
};
