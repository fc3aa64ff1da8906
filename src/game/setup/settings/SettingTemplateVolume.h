#pragma once
#include "engine/Script.h"

// The switches for music, effects and the caller, which are stored as they are pressed, and the volume, which is not.
class SettingTemplateVolume : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(SettingTemplateVolume, bool, isMusicOn);
  STATE(SettingTemplateVolume, bool, areEffectsOn);
  STATE(SettingTemplateVolume, bool, isCallerOn);
  STATE(SettingTemplateVolume, int, volume);  // in tenths

public:
  Q_INVOKABLE void SetBackgroundSound(bool on);
  Q_INVOKABLE void SetEffectSound(bool on);
  Q_INVOKABLE void SetFenwickVoice(bool on);
  Q_INVOKABLE void SetVolume(int tenths);

protected:
  void Wake() override;

private:
  void UpdateUI();
};
