#include "game/presentation/sound/SystemSoundSource.h"
#include "shell/GlobalData.h"

void SystemSoundSource::Wake() {
  LabbySound.SetClip("IntoLobbyTrackPlayer");
  GlobalWinner.SetClip("WinnerTrackPlayer");
  GlobalBackground.SetClip("MainBackgroundTrackPlayer");
  GlobalBackground.SetLoops(true);
  Mute(!GlobalData::Get().IsSystemMusicActive);
}

void SystemSoundSource::Mute(bool isMute) {
  for (SoundTrack* track : {&LabbySound, &GlobalBackground, &GlobalWinner}) track->SetMuted(isMute);
}
