#include "game/presentation/sound/SystemSoundPlayer.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/presentation/sound/SystemSoundSource.h"

void SystemSoundPlayer::Play(SoundTrack SystemSoundSource::*track) {
  SystemSoundSource* source = SystemSoundSource::Inst();
  if (!source) return;
  (source->*track).SetVolume(GlobalPlaySoundsSystem::MainVolume());
  (source->*track).Play();
}

// Its own switch stands on no screen: who has turned the sounds off must not hear it either.
void SystemSoundPlayer::PlayGlobalWinner() {
  GlobalPlaySoundsSystem::StopWinnerAudio();  // the last leg's
  if (GlobalPlaySoundsSystem::EffectVolume() > 0) Play(&SystemSoundSource::GlobalWinner);
}
