#pragma once
#include "engine/Script.h"

// The sounds that a screen's file can play by itself, and the switch of the system music.
class SystemSoundPlayer : public Script {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE static void PlayGlobalWinner();
  Q_INVOKABLE void PlayLobbySound();  // the first time, the background follows it
  Q_INVOKABLE void PlayBackgroundSoundBySeconds();
  Q_INVOKABLE static void PlayBackgroundSound();
  Q_INVOKABLE static void StopGlobalBg();
  Q_INVOKABLE static bool IsBackgroundPlaying();
  Q_INVOKABLE static void SetSystemMusicToMuteOrNot(bool isMute);

private:
  bool hasPlayedLobbySound = false;
};
