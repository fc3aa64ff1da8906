#pragma once
#include "engine/Script.h"
#include "shell/ShellServices.h"
#include "ui/controls/ButtonSounds.h"

// Gives the buttons and the shell their sounds: they stand above this folder and can't call it.
class SoundServices : public Script, private ButtonSounds, private ShellSounds {
  Q_OBJECT
  QML_ELEMENT

protected:
  void Wake() override;

private:
  void Play(ButtonSound sound) override;
  void ApplySwitches(ShellPreferences::SoundSwitches) override;
  void PlayMainBackgroundAudio(double afterSeconds) override;
  void PauseSoundForStart() override;
  double EffectVolume() override;
};
