#pragma once
#include "engine/Script.h"

class SoundTrack;
class SystemSoundSource;

// The sounds of the system music that are played by themselves.
class SystemSoundPlayer : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE static void PlayGlobalWinner();

protected:
  static void Play(SoundTrack SystemSoundSource::*track);
};
