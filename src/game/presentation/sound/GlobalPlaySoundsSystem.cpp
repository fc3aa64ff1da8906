/*
 * Turns game events, such as a hit, a bust or a new round, into clips on the tracks of
 * SystemAudioTrackPlayer. The helpers Play and Stop look the player up at each call and do nothing
 * without one. Delayed follow-ups run as named calls on this class's own instance, so they need
 * that as well. The mute switches live in UserFile: a change is stored first, and
 * ApplyStoredSwitches then carries it to the tracks. Changes of volume and of mute are both
 * announced by EffectVolumeChanged, because EffectVolume depends on both.
 */
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "board/input/GlobalConverter.h"
#include "game/presentation/sound/SystemAudioTrackPlayer.h"
#include "players/UserFile.h"
#include "shell/GlobalData.h"

namespace {

using Player = SystemAudioTrackPlayer;
using Track = SoundTrack Player::*;

constexpr double bustSecondHalfDelay = 1;
constexpr double nextPlayerAnswerDelay = 0.5;
constexpr double gameMusicDelay = 3;
constexpr double muteForStartDelay = 0.5;

const QString bustClip = QStringLiteral("SealingSound");
const QString hitOverClip = QStringLiteral("HitOverClip");
const QString bustCall = QStringLiteral("BlastingMark");
const QString muteForStartCall = QStringLiteral("MuteForStart");
// In the order of GameHitStateAudioClipState, whose value is the index.
const std::array hitStateClips{QStringLiteral("BounceOutClip"), QStringLiteral("BackOneDartClip")};
// In the order of RoundEffectsAudioClipsState, for the same reason.
const std::array roundClips{QStringLiteral("GameStartClip"), QStringLiteral("RoundStartClip"),
                            QStringLiteral("FinalRoundStartClip")};

// For a track that already holds its clip; the overload below names one.
void Play(Track track, Player::Delay delay) {
  if (Player* player = Player::Inst()) Player::Play(player->*track, delay);
}

void Play(Track track, const QString& clip, Player::Delay delay) {
  if (Player* player = Player::Inst()) Player::Play(player->*track, clip, delay);
}

void Stop(Track track, bool clearClip) {
  if (Player* player = Player::Inst()) Player::Stop(player->*track, clearClip);
}

}  // namespace

void GlobalPlaySoundsSystem::Wake() {
  SetMainVolume(mainVolume);
  ApplyStoredSwitches();
}

// The key code becomes a location on the board, and the location a clip. A location without a clip
// stays silent.
void GlobalPlaySoundsSystem::PlayHitDartAudio(QStringView keyCode, Delay sec) {
  const Player* player = Player::Inst();
  if (!player) return;
  if (const QString* clip = player->HitClipOf(GlobalConverter::ConvertTernKeycodeToLocation(keyCode)))
    PublicPlayAudio(*clip, sec);
}

// Darts, busts and their second half share this one track, which is why StopBust has to look at
// the clip.
void GlobalPlaySoundsSystem::PublicPlayAudio(const QString& clip, Delay sec) { Play(&Player::GameHitTrackPlayer, clip, sec); }

void GlobalPlaySoundsSystem::PlayHitDartOver() { PublicPlayAudio(hitOverClip); }

void GlobalPlaySoundsSystem::PlayBust() {
  if (!Inst()) return;
  PublicPlayAudio(bustClip);
  // A second bust within the second starts the wait anew, so its second half keeps its distance.
  Inst()->CancelCall(bustCall);
  Inst()->CallLater(bustCall, bustSecondHalfDelay, &PlayHitDartOver);
}

void GlobalPlaySoundsSystem::StopBust() {
  if (!Inst() || !Player::Inst()) return;
  Inst()->CancelCall(bustCall);
  SoundTrack& track = Player::Inst()->GameHitTrackPlayer;
  // The track may have moved on to the sound of a dart, which must not be cut off.
  if (track.Clip() == bustClip || track.Clip() == hitOverClip) track.Stop();
}

void GlobalPlaySoundsSystem::PlayGameHitStateAudio(HitState state, Delay sec) {
  // A negative state turns into a huge size_t, so this one test covers both ends of the array.
  if (size_t(state) < hitStateClips.size()) Play(&Player::GameHitStateTrackPlayer, hitStateClips[size_t(state)], sec);
}

void GlobalPlaySoundsSystem::PlayRound(RoundEffect state, Delay sec) {
  if (size_t(state) < roundClips.size()) Play(&Player::RoundEffectsTrackPlayer, roundClips[size_t(state)], sec);
}

void GlobalPlaySoundsSystem::StopRound() { Stop(&Player::RoundEffectsTrackPlayer, false); }

void GlobalPlaySoundsSystem::PlayNextPlayerAudio(Delay sec) {
  Play(&Player::NextPlayerTrackPlayer, sec);
  // The second track follows half a second behind the first: a delay of 1 gives 1.5, and none
  // gives 0.5.
  Play(&Player::NextPlayerNameTrackPlayer, sec.value_or(0) + nextPlayerAnswerDelay);
}

void GlobalPlaySoundsSystem::PlayWinnerAudio(Delay sec) { Play(&Player::WinnerTrackPlayer, sec); }

void GlobalPlaySoundsSystem::StopWinnerAudio() { Stop(&Player::WinnerTrackPlayer, false); }

void GlobalPlaySoundsSystem::PlayOneShot(const QString& clip) {
  if (Player* player = Player::Inst()) player->GameHitStateTrackPlayer.PlayOneShot(clip);
}

// One-shots use the track of the hit states, so this also silences a bounce-out or a dart taken
// back.
void GlobalPlaySoundsSystem::StopOneShots() { Stop(&Player::GameHitStateTrackPlayer, false); }

void GlobalPlaySoundsSystem::PlayFenwickVoice(const QString& path) { Play(&Player::Voice, path, {}); }

void GlobalPlaySoundsSystem::StopFenwickVoice() { Stop(&Player::Voice, false); }

void GlobalPlaySoundsSystem::PlaySubmitAudio(Delay sec) {
  // This and the next two are the sounds that the mute for the start holds back.
  if (!IsMutedForStart()) Play(&Player::SubmitTrackPlayer, sec);
}

void GlobalPlaySoundsSystem::PlayBackAudio(Delay sec) {
  if (!IsMutedForStart()) Play(&Player::BackTrackPlayer, sec);
}

void GlobalPlaySoundsSystem::PlaySelectAudio(Delay sec) {
  if (!IsMutedForStart()) Play(&Player::SelectTrackPlayer, sec);
}

// No switch mutes its track, but who has turned the sounds off doesn't want his settings to tick.
void GlobalPlaySoundsSystem::PlayOptionAudio() {
  if (EffectVolume() > 0) Play(&Player::OptionTrackPlayer, {});
}

void GlobalPlaySoundsSystem::PlayIntoLobbyAudio(Delay sec) { Play(&Player::IntoLobbyTrackPlayer, sec); }

void GlobalPlaySoundsSystem::PauseSoundForStart() {
  if (!Inst()) return;
  Inst()->CallLater(muteForStartCall, muteForStartDelay, [] {
    // The setting is read when the delay has passed, not when the pause was asked for.
    if (GlobalData::IsInGameEffectMusicActive()) Inst()->bWillMuteSound_for_start = true;
  });
}

void GlobalPlaySoundsSystem::ResumeSoundForStart(double sec) {
  // Lifts the mute whatever the setting is by then, so it can't stick after a switch was changed.
  if (Inst()) Inst()->CallLater(muteForStartCall, sec, [] { Inst()->bWillMuteSound_for_start = false; });
}

void GlobalPlaySoundsSystem::PlayMainBackgroundAudio(Delay sec) {
  const Player* player = Player::Inst();
  // A delayed request is dropped while the music is busy, and one without a delay goes through. A
  // delay of 0 that is passed counts as a delay here.
  if (player && !(sec && Player::IsBusy(player->MainBackgroundTrackPlayer))) Play(&Player::MainBackgroundTrackPlayer, sec);
}

void GlobalPlaySoundsSystem::StopMainBackgroundAudio(bool clearClip) { Stop(&Player::MainBackgroundTrackPlayer, clearClip); }

void GlobalPlaySoundsSystem::SetInGameBackgroundAudio(const QString& backgroundMusic) {
  // Only puts the clip in place; an empty name means the default music. PlayInGameBackgroundAudio
  // starts it.
  if (Player* player = Player::Inst())
    player->InGameBackgroundTrackPlayer.SetClip(backgroundMusic.isEmpty() ? Player::InGameBackgroundClip_default
                                                                          : backgroundMusic);
}

void GlobalPlaySoundsSystem::PlayInGameBackgroundAudio(Delay sec) { Play(&Player::InGameBackgroundTrackPlayer, sec); }

void GlobalPlaySoundsSystem::StopInGameBackgroundAudio(bool clearClip) { Stop(&Player::InGameBackgroundTrackPlayer, clearClip); }

void GlobalPlaySoundsSystem::StartGameMusic(const QString& backgroundMusic) {
  StopMainBackgroundAudio();
  StopInGameBackgroundAudio();
  // Between the stop and the play: the play names no clip and takes what the track holds.
  SetInGameBackgroundAudio(backgroundMusic);
  PlayInGameBackgroundAudio(gameMusicDelay);
  ApplyStoredSwitches();
}

void GlobalPlaySoundsSystem::MuteSounds(bool isMute) {
  UserFile* stored = UserFile::Inst();
  // Without a user file nothing changes, not even the tracks, so what is heard and what is stored
  // don't drift apart.
  if (!stored) return;
  stored->isMuteSounds = isMute;
  stored->SaveSoundMusicSetting();
  ApplyStoredSwitches();
}

void GlobalPlaySoundsSystem::MuteBackgroundAudio(bool isMute) {
  UserFile* stored = UserFile::Inst();
  if (!stored) return;
  // One switch in the game's menu sets both kinds of music, though they are stored and applied
  // apart.
  stored->isMuteMusicMain = stored->isMuteMusicInGame = isMute;
  stored->SaveSoundMusicSetting();
  ApplyStoredSwitches();
}

void GlobalPlaySoundsSystem::ApplyStoredSwitches() {
  Player* player = Player::Inst();
  const UserFile* stored = UserFile::Inst();
  if (!player || !stored) return;
  player->MuteSounds(stored->isMuteSounds);
  player->MainBackgroundTrackPlayer.SetMuted(stored->isMuteMusicMain);
  player->InGameBackgroundTrackPlayer.SetMuted(stored->isMuteMusicInGame);
  // A mute changes the effect volume to 0 and back, so those who follow it must hear of it here
  // too.
  if (Inst()) emit Inst()->EffectVolumeChanged();
}

// Before there is an instance, callers get the volume that the app starts with.
double GlobalPlaySoundsSystem::MainVolume() { return Inst() ? Inst()->mainVolume : GlobalPlaySoundData::firstMainVolume; }

void GlobalPlaySoundsSystem::SetMainVolume(double volume) {
  Player* player = Player::Inst();
  if (!Inst() || !player) return;
  Inst()->mainVolume = std::clamp(volume, 0.0, 1.0);
  player->ControlAllVolumes(volume);
  player->OptionTrackPlayer.SetVolume(volume);
  player->Voice.SetVolume(volume);
  emit Inst()->EffectVolumeChanged();
}

double GlobalPlaySoundsSystem::EffectVolume() {
  const Player* player = Player::Inst();
  // The award track speaks for all effects: its volume is the answer, or 0 when it is muted or
  // there is no player. Effects that play on tracks of their own take their volume from here.
  return !player || player->AwardAnimationTrackPlayer.IsMuted() ? 0 : player->AwardAnimationTrackPlayer.Volume();
}
