#pragma once
#include <QString>
#include <functional>
#include "engine/Service.h"

class Script;

// What the shell needs of the folders below it. Each of them provides its own through Service<>.

struct ShellPreferences {
  struct SoundSwitches {
    bool isMuteMusicMain = false;
    bool isMuteSounds = false;
  };

  virtual int GetLanguageSetting();  // -1: the phone's language
  virtual SoundSwitches Sounds();
  virtual qint64 MainUserUid() { return 0; }
};

struct ShellSounds {
  virtual void ApplySwitches(ShellPreferences::SoundSwitches) {}    // mutes or unmutes the tracks, and stores nothing
  virtual void PlayMainBackgroundAudio(double /*afterSeconds*/) {}  // nothing while the menu music plays
  virtual void PauseSoundForStart() {}
  virtual double EffectVolume() { return 1; }  // for a film's sound
};

struct ShellLightRing {
  virtual bool IsInUse() { return false; }  // there is a ring, and the screen is upright
  virtual void PlayStartAPPEffect() {}
};

// What the board's back and OK keys do on the screen.
struct ShellKeys {
  // For the first `okRest` seconds OK was meant for what was there before.
  virtual void RegUIEvent(Script* /*screen*/, std::function<void()> /*back*/, std::function<void()> /*ok*/, double /*okRest*/) {}
};

struct ShellPhone {
  virtual bool HasSettings() { return false; }  // that the app can open
  virtual void OpenWifiSettings() {}
};

struct ShellGame {
  virtual bool IsPlaying() { return false; }
  virtual void ScreenChanges(const QString& /*scene*/) {}  // to this one, in a moment
};

struct ShellSignIn {
  virtual bool HasServer() { return false; }  // one is set, whether or not it answers
  virtual bool IsDeveloperMode() { return false; }
  virtual void DoAutoConnectServer() {}
  virtual bool IsConnected() { return false; }
  virtual bool HasFallenBack() { return false; }  // there is no network, or no server to try
  virtual void StartWithoutServer();              // to the home screen, as who was signed in last or as the local guest
  virtual void CheckContent();
  virtual bool DoAutoLogin() { return false; }  // true: the sign-in has begun, and moves the app on
  virtual QString ServerAlias() { return "local"; }
};
