#pragma once
#include <optional>
#include "board/input/Location.h"
#include "engine/media/SoundTrack.h"
#include "game/presentation/sound/HitEffectSounds.h"

// Owns the app's tracks. Each carries one kind of sound: a new one cuts off the last, while different tracks overlap.
// GlobalPlaySoundsSystem is the way to play them.
class SystemAudioTrackPlayer : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(SystemAudioTrackPlayer);

public:
  using Delay = std::optional<double>;  // in seconds; without one a sound starts inside the call

  SystemAudioTrackPlayer();

  // A play that waits carries its clip, and only a stop of its track cancels it.
  static void Play(SoundTrack& track, Delay delay);
  static void Play(SoundTrack& track, const QString& clip, Delay delay);
  static void Stop(SoundTrack& track, bool clearClip = false);
  static bool IsBusy(const SoundTrack& track);  // it plays, or a play waits

  const QString* HitClipOf(LOCATION location) const;  // none for what is no dart

  void MuteSounds(bool isMute);
  void ControlAllVolumes(double volume);  // all but the option sound and the caller

  // Hit-effect styles and some games replace these.
  HitEffectSounds hitSounds;
  QString HitMissClip = "HitMissClip";

  SoundTrack GameHitTrackPlayer;
  SoundTrack GameHitStateTrackPlayer;
  SoundTrack RoundEffectsTrackPlayer;
  SoundTrack SubmitTrackPlayer;
  SoundTrack BackTrackPlayer;
  SoundTrack SelectTrackPlayer;
  SoundTrack IntoLobbyTrackPlayer;
  SoundTrack OptionTrackPlayer;
  SoundTrack MainBackgroundTrackPlayer;
  SoundTrack InGameBackgroundTrackPlayer;
  SoundTrack NextPlayerTrackPlayer;
  SoundTrack NextPlayerNameTrackPlayer;
  SoundTrack WinnerTrackPlayer;
  SoundTrack AwardAnimationTrackPlayer;
  SoundTrack Voice;

  static inline const QString InGameBackgroundClip_default = QStringLiteral("InGameBackgroundTrackPlayer");

private:
  std::array<SoundTrack*, 11> EffectTracks();
};
