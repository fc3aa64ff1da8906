#pragma once
#include "engine/media/SoundTrack.h"

// The menus' sounds that have a switch of their own, the system music. SystemSoundPlayer plays them.
class SystemSoundSource : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(SystemSoundSource);

public:
  void Mute(bool isMute);  // a match that is won just now is still heard

  SoundTrack LabbySound;
  SoundTrack GlobalBackground;
  SoundTrack GlobalWinner;

protected:
  void Wake() override;
};
