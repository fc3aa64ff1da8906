/*
 * Sets up the clips of the system music and mutes them by the stored switch.
 */
#include "game/presentation/sound/SystemSoundSource.h"
#include "shell/GlobalData.h"

void SystemSoundSource::Wake() {
  LabbySound.SetClip("IntoLobbyTrackPlayer");
  GlobalWinner.SetClip("WinnerTrackPlayer");
  GlobalBackground.SetClip("MainBackgroundTrackPlayer");
  GlobalBackground.SetLoops(true);
  const bool isMute = !GlobalData::Get().IsSystemMusicActive;
  Mute(isMute);
  // Set by itself, because Mute leaves this track out.
  GlobalWinner.SetMuted(isMute);
}

void SystemSoundSource::Mute(bool isMute) {
  for (SoundTrack* track : {&LabbySound, &GlobalBackground}) track->SetMuted(isMute);
}
