#pragma once
#include "game/presentation/sound/SystemSoundPlayer.h"

// The lobby's sound and background, and the switch of the system music. Nothing in the app calls these.
class LobbySounds : public SystemSoundPlayer {
  Q_OBJECT
  QML_ELEMENT

public:
  Q_INVOKABLE void PlayLobbySound();  // the first time, the background follows it
  Q_INVOKABLE void PlayBackgroundSoundBySeconds();
  Q_INVOKABLE static void PlayBackgroundSound();
  Q_INVOKABLE static void StopGlobalBg();
  Q_INVOKABLE static bool IsBackgroundPlaying();
  Q_INVOKABLE static void SetSystemMusicToMuteOrNot(bool isMute);
  static void MuteInGameBackgroundAudio(bool isMute);  // the music of menus and games

private:
  bool hasPlayedLobbySound = false;
};
