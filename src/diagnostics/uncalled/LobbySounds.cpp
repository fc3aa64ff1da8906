/*
 * Plays, stops and mutes the sounds of the SystemSoundSource. That source may be absent: stopping
 * then does nothing, and the background counts as not playing. The choice to mute is stored even
 * so.
 */
#include "diagnostics/uncalled/LobbySounds.h"
#include <utility>
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/presentation/sound/SystemSoundSource.h"
#include "shell/GlobalData.h"
#include "shell/JsonController.h"

constexpr double backgroundDelay = 3.5;

void LobbySounds::PlayLobbySound() {
  Play(&SystemSoundSource::LabbySound);
  // exchange returns the old flag while setting it, so the delayed background is started by this
  // object's first call alone.
  if (!std::exchange(hasPlayedLobbySound, true)) PlayBackgroundSoundBySeconds();
}

void LobbySounds::PlayBackgroundSoundBySeconds() {
  CallLater("Background", backgroundDelay, [] { Play(&SystemSoundSource::GlobalBackground); });
}

void LobbySounds::PlayBackgroundSound() {
  if (!IsBackgroundPlaying()) Play(&SystemSoundSource::GlobalBackground);
}

void LobbySounds::StopGlobalBg() {
  if (SystemSoundSource* source = SystemSoundSource::Inst()) source->GlobalBackground.Stop();
}

bool LobbySounds::IsBackgroundPlaying() {
  const SystemSoundSource* source = SystemSoundSource::Inst();
  return source && source->GlobalBackground.IsPlaying();
}

void LobbySounds::SetSystemMusicToMuteOrNot(bool isMute) {
  if (SystemSoundSource* source = SystemSoundSource::Inst()) source->Mute(isMute);
  GlobalData::Get().IsSystemMusicActive = !isMute;
  // The settings are read, changed in one field and written back whole, which keeps the others.
  // The stored flag is the reverse of isMute.
  JsonController::JsonCreature settings = JsonController::GetJsonObject();
  settings.IsSystemMusicActive = !isMute;
  JsonController::SetToJsonObject(settings);
}

void LobbySounds::MuteInGameBackgroundAudio(bool isMute) { GlobalPlaySoundsSystem::MuteBackgroundAudio(isMute); }
