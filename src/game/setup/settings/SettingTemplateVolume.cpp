/*
 * Connects the sound switches and the volume to the stored mutes and the sound system. The
 * switches don't touch the shown states: those follow when UserFile reports that the sound
 * settings were saved. SetVolume saves nothing, so it has to refresh the screen itself.
 */
#include "game/setup/settings/SettingTemplateVolume.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/UserFile.h"

namespace {
constexpr double volumeSteps = 10;
}

void SettingTemplateVolume::Wake() {
  connect(UserFile::Inst(), &UserFile::SoundSettingsSaved, this, &SettingTemplateVolume::UpdateUI);
  UpdateUI();
}

void SettingTemplateVolume::UpdateUI() {
  const UserFile& stored = *UserFile::Inst();
  // What is stored says muted, what is shown says on, so each value is turned round here and in
  // the setters.
  isMusicOn = !stored.isMuteMusicMain;
  areEffectsOn = !stored.isMuteSounds;
  isCallerOn = !stored.isMuteFenwickVoice;
  // Rounded and not cut off, so that 0.6999 shows as 7 and not as 6.
  volume = qRound(GlobalPlaySoundsSystem::MainVolume() * volumeSteps);
}

void SettingTemplateVolume::SetBackgroundSound(bool on) { GlobalPlaySoundsSystem::MuteBackgroundAudio(!on); }

void SettingTemplateVolume::SetEffectSound(bool on) { GlobalPlaySoundsSystem::MuteSounds(!on); }

void SettingTemplateVolume::SetFenwickVoice(bool on) {
  UserFile::Inst()->isMuteFenwickVoice = !on;
  UserFile::Inst()->SaveUseFenwickVoice();
}

void SettingTemplateVolume::SetVolume(int tenths) {
  GlobalPlaySoundsSystem::SetMainVolume(tenths / volumeSteps);
  GlobalPlaySoundsSystem::PlayOptionAudio();  // with the music off there would be nothing to judge it by
  UpdateUI();
}
