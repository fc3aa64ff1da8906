/*
 * Passes what buttons and the shell ask for on to GlobalPlaySoundsSystem, once Wake has registered
 * this object for both interfaces.
 */
#include "game/presentation/sound/SoundServices.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"

void SoundServices::Wake() {
  Service<ButtonSounds>::Provide(this, this);
  Service<ShellSounds>::Provide(this, this);
}

void SoundServices::Play(ButtonSound sound) {
  switch (sound) {
    case ButtonSound::Select: return GlobalPlaySoundsSystem::PlaySelectAudio();
    case ButtonSound::Option: return GlobalPlaySoundsSystem::PlayOptionAudio();
    case ButtonSound::Submit: return GlobalPlaySoundsSystem::PlaySubmitAudio();
    case ButtonSound::Back: return GlobalPlaySoundsSystem::PlayBackAudio();
    case ButtonSound::Shutter: return GlobalPlaySoundsSystem::PlayOneShot("CameraShutter");
  }
}

// The argument goes unread, because the stored switches are what gets applied; a change has to be
// stored before this is called.
void SoundServices::ApplySwitches(ShellPreferences::SoundSwitches) { GlobalPlaySoundsSystem::ApplyStoredSwitches(); }

// However a game was left, its music doesn't follow into the menus.
void SoundServices::PlayMainBackgroundAudio(double afterSeconds) {
  GlobalPlaySoundsSystem::StopInGameBackgroundAudio();
  // A number always makes a set Delay, even 0, so this takes the delayed form, which leaves menu
  // music alone that already plays.
  GlobalPlaySoundsSystem::PlayMainBackgroundAudio(afterSeconds);
}

void SoundServices::PauseSoundForStart() { GlobalPlaySoundsSystem::PauseSoundForStart(); }

double SoundServices::EffectVolume() { return GlobalPlaySoundsSystem::EffectVolume(); }
