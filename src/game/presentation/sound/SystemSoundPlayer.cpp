#include "game/presentation/sound/SystemSoundPlayer.h"
#include <utility>
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/presentation/sound/SystemSoundSource.h"
#include "shell/GlobalData.h"
#include "shell/JsonController.h"

constexpr double backgroundDelay = 3.5;

static void Play(SoundTrack SystemSoundSource::*track) {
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

void SystemSoundPlayer::PlayLobbySound() {
  Play(&SystemSoundSource::LabbySound);
  if (!std::exchange(hasPlayedLobbySound, true)) PlayBackgroundSoundBySeconds();
}

void SystemSoundPlayer::PlayBackgroundSoundBySeconds() {
  CallLater("Background", backgroundDelay, [] { Play(&SystemSoundSource::GlobalBackground); });
}

void SystemSoundPlayer::PlayBackgroundSound() {
  if (!IsBackgroundPlaying()) Play(&SystemSoundSource::GlobalBackground);
}

void SystemSoundPlayer::StopGlobalBg() {
  if (SystemSoundSource* source = SystemSoundSource::Inst()) source->GlobalBackground.Stop();
}

bool SystemSoundPlayer::IsBackgroundPlaying() {
  const SystemSoundSource* source = SystemSoundSource::Inst();
  return source && source->GlobalBackground.IsPlaying();
}

void SystemSoundPlayer::SetSystemMusicToMuteOrNot(bool isMute) {
  if (SystemSoundSource* source = SystemSoundSource::Inst()) source->Mute(isMute);
  GlobalData::Get().IsSystemMusicActive = !isMute;
  JsonController::JsonCreature settings = JsonController::GetJsonObject();
  settings.IsSystemMusicActive = !isMute;
  JsonController::SetToJsonObject(settings);
}
