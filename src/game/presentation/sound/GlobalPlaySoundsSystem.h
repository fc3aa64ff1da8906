#pragma once
#include <optional>
#include "engine/Script.h"
#include "game/presentation/sound/GlobalPlaySoundData.h"

// The way to every sound of the app. Without the resident scene the calls are silent. Clips are named as in content/.
class GlobalPlaySoundsSystem : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GlobalPlaySoundsSystem);

public:
  using Delay = std::optional<double>;  // in seconds; without one a sound starts inside the call
  using HitState = GlobalPlaySoundData::GameHitStateAudioClipState;
  using RoundEffect = GlobalPlaySoundData::RoundEffectsAudioClipsState;

  // Darts. These share a track: each cuts off the one before.
  static void PlayHitDartAudio(QStringView keyCode, Delay sec = {});
  static void PublicPlayAudio(const QString& clip, Delay sec = {});  // a game's own
  static void PlayHitDartOver();
  static void PlayBust();  // of 01, with its second half a second later
  static void StopBust();

  // The course of a game.
  static void PlayGameHitStateAudio(HitState state, Delay sec = {});
  static void PlayRound(RoundEffect state, Delay sec = {});
  static void StopRound();  // with the show that it belongs to
  static void PlayNextPlayerAudio(Delay sec = {});
  static void PlayWinnerAudio(Delay sec = {});
  static void StopWinnerAudio();
  static void PlayOneShot(const QString& clip);  // over all else: "RemoveDartsEffect", "HitFail"
  static void StopOneShots();
  static void PlayFenwickVoice(const QString& path);  // the caller's switch is for the game to test
  static void StopFenwickVoice();

  // Menus. The first three are silent from PauseSoundForStart to ResumeSoundForStart, while a screen restores its choices.
  static void PlaySubmitAudio(Delay sec = {});
  static void PlayBackAudio(Delay sec = {});
  static void PlaySelectAudio(Delay sec = {});
  static void PlayOptionAudio();
  static void PlayIntoLobbyAudio(Delay sec = {});
  static void PauseSoundForStart();
  static void ResumeSoundForStart(double sec);

  // Music. A stop cancels a play that waits.
  static void PlayMainBackgroundAudio(Delay sec = {});  // with a delay it leaves music alone that plays
  static void StopMainBackgroundAudio(bool clearClip = false);
  static void SetInGameBackgroundAudio(const QString& backgroundMusic);  // empty: the default
  static void PlayInGameBackgroundAudio(Delay sec = {});
  static void StopInGameBackgroundAudio(bool clearClip = false);
  static void StartGameMusic(const QString& backgroundMusic = {});  // ends the menu's, and applies the stored switches

  // The switches mute the tracks, and are stored.
  static void MuteSounds(bool isMute);
  static void MuteBackgroundAudio(bool isMute);  // the music of menus and games
  static void ApplyStoredSwitches();             // stores nothing

  // Volumes, 0 to 1.
  static double MainVolume();
  static void SetMainVolume(double volume);  // the slider: every track, the caller too
  static double EffectVolume();              // for a sound that plays elsewhere, such as a film's: 0 while effects are off

signals:
  void EffectVolumeChanged();  // perhaps: a switch or the volume was set

protected:
  void Wake() override;

private:
  static bool IsMutedForStart() { return Inst() && Inst()->bWillMuteSound_for_start; }

  double mainVolume = GlobalPlaySoundData::firstMainVolume;
  bool bWillMuteSound_for_start = false;
};
