#pragma once
#include "engine/Script.h"

// The sounds that a screen's file can play by itself, and the switch of the system music.
class SystemSoundPlayer : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(SystemSoundPlayer, bool, isSystemMusicActive);  // for the face of the switch

public:
  // Buttons sound by themselves; these are for what has none, such as a drop or an animation.
  Q_INVOKABLE void PlaySubmit(double sec = 0);
  Q_INVOKABLE void PlaySelect(double sec = 0);
  Q_INVOKABLE void PlayBack(double sec = 0);
  Q_INVOKABLE void PlayIntoLobby(double sec = 0);

  Q_INVOKABLE static void PlayGlobalWinner();
  Q_INVOKABLE void PlayLobbySound();  // the first time, the background follows it
  Q_INVOKABLE void PlayBackgroundSoundBySeconds();
  Q_INVOKABLE static void PlayBackgroundSound();
  Q_INVOKABLE static void StopGlobalBg();
  Q_INVOKABLE static bool IsBackgroundPlaying();
  Q_INVOKABLE static void SetSystemMusicToMuteOrNot(bool isMute);

protected:
  void Wake() override;

private:
  bool hasPlayedLobbySound = false;
};
