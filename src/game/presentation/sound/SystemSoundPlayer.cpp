#include "game/presentation/sound/SystemSoundPlayer.h"
#include <utility>
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/presentation/sound/SystemSoundSource.h"
#include "shell/GlobalData.h"
#include "shell/JsonController.h"

constexpr double backgroundDelay = 3.5;

static GlobalPlaySoundsSystem::Delay DelayOf(double sec) { return sec > 0 ? std::optional(sec) : std::nullopt; }

static void Play(SoundTrack SystemSoundSource::*track) {
  SystemSoundSource* source = SystemSoundSource::Inst();
  if (!source) return;
  (source->*track).SetVolume(GlobalPlaySoundsSystem::MainVolume());
  (source->*track).Play();
}

void SystemSoundPlayer::Wake() {
  isSystemMusicActive.setBinding([] { return GlobalData::Get().IsSystemMusicActive.value(); });
}

void SystemSoundPlayer::PlaySubmit(double sec) { GlobalPlaySoundsSystem::PlaySubmitAudio(DelayOf(sec)); }

void SystemSoundPlayer::PlaySelect(double sec) { GlobalPlaySoundsSystem::PlaySelectAudio(DelayOf(sec)); }

void SystemSoundPlayer::PlayBack(double sec) { GlobalPlaySoundsSystem::PlayBackAudio(DelayOf(sec)); }

void SystemSoundPlayer::PlayIntoLobby(double sec) { GlobalPlaySoundsSystem::PlayIntoLobbyAudio(DelayOf(sec)); }

void SystemSoundPlayer::PlayGlobalWinner() { Play(&SystemSoundSource::GlobalWinner); }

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
