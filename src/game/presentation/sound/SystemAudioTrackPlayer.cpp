/*
 * Plays, delays and stops clips on one track per kind of sound, and picks the clip for a dart. A
 * delayed play is a named timer on its own track, and Stop and IsBusy look for that same name.
 * Volume and muting go over a shared list of effect tracks, with music handled beside it.
 */
#include "game/presentation/sound/SystemAudioTrackPlayer.h"
#include "board/input/KeyMapMGR.h"

static const QString timedPlay = QStringLiteral("TimedPlay");

SystemAudioTrackPlayer::SystemAudioTrackPlayer() {
  SubmitTrackPlayer.SetClip("SubmitTrackPlayer");
  BackTrackPlayer.SetClip("BackTrackPlayer");
  SelectTrackPlayer.SetClip("SelectTrackPlayer");
  IntoLobbyTrackPlayer.SetClip("IntoLobbyTrackPlayer");
  OptionTrackPlayer.SetClip("OptionTrackPlayer");
  NextPlayerTrackPlayer.SetClip("NextPlayerTrackPlayer");
  NextPlayerNameTrackPlayer.SetClip("NextPlayerNameTrackPlayer");
  WinnerTrackPlayer.SetClip("WinnerTrackPlayer");
  MainBackgroundTrackPlayer.SetClip("MainBackgroundTrackPlayer");
  MainBackgroundTrackPlayer.SetLoops(true);
  InGameBackgroundTrackPlayer.SetClip(InGameBackgroundClip_default);
  InGameBackgroundTrackPlayer.SetLoops(true);
}

void SystemAudioTrackPlayer::Play(SoundTrack& track, Delay delay) {
  if (!delay) return track.Play();
  track.CallLater(timedPlay, *delay, [&track] { track.Play(); });
}

void SystemAudioTrackPlayer::Play(SoundTrack& track, const QString& clip, Delay delay) {
  // The clip is set when the time is up, not now, so the track keeps its present clip while the
  // play waits. The lambda holds its own copy of the name, as the caller's string may be gone by
  // then.
  if (delay) return track.CallLater(timedPlay, *delay, [&track, clip] { Play(track, clip, {}); });
  track.SetClip(clip);
  track.Play();
}

void SystemAudioTrackPlayer::Stop(SoundTrack& track, bool clearClip) {
  // Stopping the sound alone would let a waiting play start afterwards.
  track.CancelCall(timedPlay);
  track.Stop();
  if (clearClip) track.SetClip({});
}

bool SystemAudioTrackPlayer::IsBusy(const SoundTrack& track) { return track.IsPlaying() || track.IsRunning(timedPlay); }

// The pointer leads into hitSounds or HitMissClip, so it is good only until a style or a game
// replaces them.
const QString* SystemAudioTrackPlayer::HitClipOf(LOCATION location) const {
  using enum HitEffectSounds::Hit;
  const QStringList& clips = hitSounds.clips;
  switch (location) {
    case LOCATION::UNKNOW: return nullptr;
    case LOCATION::MISS: return &HitMissClip;
    case LOCATION::NUMBER_25_ONE: return &clips[SingleBull];
    case LOCATION::NUMBER_25_DOUBLE: return &clips[DoubleBull];
    // Has to be caught ahead of the general rule below, which would give it the plain Triple clip,
    // as it does for a triple 19.
    case LOCATION::NUMBER_20_TRIPLE: return &clips[Triple20];
    default: break;
  }
  const KeyMap& dart = *KeyMapMGR::Find(location);
  return &clips[dart.isTriple() ? Triple : dart.isDouble() ? Double : Single];
}

// Leaves out the option sound, both music tracks and Voice. A new effect track must be added here,
// or mute and volume pass it by.
std::array<SoundTrack*, 11> SystemAudioTrackPlayer::EffectTracks() {
  return {&GameHitTrackPlayer,        &GameHitStateTrackPlayer, &RoundEffectsTrackPlayer,  &SubmitTrackPlayer,
          &BackTrackPlayer,           &SelectTrackPlayer,       &IntoLobbyTrackPlayer,     &NextPlayerTrackPlayer,
          &NextPlayerNameTrackPlayer, &WinnerTrackPlayer,       &AwardAnimationTrackPlayer};
}

void SystemAudioTrackPlayer::MuteSounds(bool isMute) {
  for (SoundTrack* track : EffectTracks()) track->SetMuted(isMute);
}

void SystemAudioTrackPlayer::ControlAllVolumes(double volume) {
  for (SoundTrack* track : EffectTracks()) track->SetVolume(volume);
  MainBackgroundTrackPlayer.SetVolume(volume);
  InGameBackgroundTrackPlayer.SetVolume(volume);
}
