/*
 * Calls the sound classes directly and compares what was played, as names in order in one string.
 * Heard lets script time pass and then takes the list, so each call reports only what has sounded
 * since the one before. Delays are tested by windows a little longer or shorter than they are.
 * Some tests also ask a track for its own state, because a muted track can be playing without
 * adding to the list.
 */
#include "board/input/KeyMapMGR.h"
#include "diagnostics/uncalled/LobbySounds.h"
#include "game/presentation/drink/ResultCupAniController.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "game/presentation/sound/SystemAudioTrackPlayer.h"
#include "game/presentation/sound/SystemSoundPlayer.h"
#include "players/UserFile.h"
#include "shell/GameTypeList.h"
#include "shell/GlobalData.h"
#include "shell/ShellServices.h"
#include "support/AppTest.h"
#include "ui/controls/ButtonSounds.h"

namespace {

using Sounds = GlobalPlaySoundsSystem;

class GameSounds : public AppTest {
protected:
  GameSounds() { StartResidents(); }

  static SystemAudioTrackPlayer& Tracks() { return *SystemAudioTrackPlayer::Inst(); }
  static void Hit(const char* dart) { Sounds::PlayHitDartAudio(KeyMapMGR::KeyCodeOfName(dart)); }

  // With 0 no time passes, so a sound still waiting for its moment is not in the result. Silence
  // gives an empty string.
  QString Heard(double seconds = 0) {
    if (seconds > 0) Play(QString("wait %1").arg(seconds));
    return TakeSounds().join(' ');
  }
};

}  // namespace

TEST_F(GameSounds, EachKindOfDartHasItsOwn) {
  // T20 has a clip apart from the other triples, and the bulls do not share those of singles and
  // doubles. BACK and OK are no darts and stay silent.
  const std::pair<const char*, const char*> cases[] = {{"S20", "HitSingleClip"},
                                                       {"D1", "HitDoubleClip"},
                                                       {"T19", "HitTripleClip"},
                                                       {"T20", "HitTriple20Clip"},
                                                       {"SB", "HitSingleBullClip"},
                                                       {"DB", "HitDoubleBullClip"},
                                                       {"MISS", "HitMissClip"},
                                                       {"BACK", ""},
                                                       {"OK", ""}};
  for (const auto& [dart, clip] : cases) {
    Hit(dart);
    EXPECT_EQ(Heard(), clip);
  }
}

TEST_F(GameSounds, APlayThatWaitsCarriesItsClip) {
  // The hit sounds at once and so comes first, though asked for second. The waiting play must keep
  // its own clip through it; 1.1 seconds just outlast the delay of 1.
  Sounds::PublicPlayAudio("CloseLineSound", 1);
  Hit("S5");
  EXPECT_EQ(Heard(1.1), "HitSingleClip CloseLineSound");
}

TEST_F(GameSounds, ABustHasTwoHalvesUnlessItIsUndone) {
  Sounds::PlayBust();
  EXPECT_EQ(Heard(5), "SealingSound HitOverClip");
  Sounds::PlayBust();
  // No time passes between the two calls, so the first half has already sounded and only the
  // second can still be cancelled.
  Sounds::StopBust();
  EXPECT_FALSE(Tracks().GameHitTrackPlayer.IsPlaying());
  EXPECT_EQ(Heard(5), "SealingSound");
}

TEST_F(GameSounds, TheNextPlayerIsAskedAndAnswered) {
  Sounds::PlayNextPlayerAudio(1);
  // The name must come between 1.4 and 1.6 seconds after the call: not in the first window, but in
  // the second.
  EXPECT_EQ(Heard(1.4), "NextPlayerTrackPlayer");
  EXPECT_EQ(Heard(0.2), "NextPlayerNameTrackPlayer");
}

TEST_F(GameSounds, OnlyOneMusicPlaysHoweverQuicklyScreensChange) {
  Service<ShellSounds>::Get().PlayMainBackgroundAudio(2);
  // The menu music asked for just before must not come in late over the game's; the 5 seconds
  // leave it time to show.
  Sounds::StartGameMusic();
  EXPECT_EQ(Heard(5), "InGameBackgroundTrackPlayer");

  Sounds::StartGameMusic();
  Sounds::PlayMainBackgroundAudio(0.5);
  Service<ShellSounds>::Get().PlayMainBackgroundAudio(2);
  EXPECT_EQ(Heard(100), "MainBackgroundTrackPlayer");
  EXPECT_TRUE(Tracks().MainBackgroundTrackPlayer.IsPlaying());
  Sounds::PlayMainBackgroundAudio(2);
  EXPECT_EQ(Heard(3), "");
}

TEST_F(GameSounds, EffectsOffLeavesMusicAndCallerAlsoAfterARestart) {
  Sounds::MuteSounds(true);
  EXPECT_FALSE(GlobalData::Get().IsInGameEffectMusicActive());
  // The restart proves that the switch is stored and not merely held by the running tracks.
  Restart();
  Hit("T20");
  for (ButtonSound sound : {ButtonSound::Submit, ButtonSound::Option}) Service<ButtonSounds>::Get().Play(sound);
  Sounds::PlayOneShot("RemoveDartsEffect");
  SystemSoundPlayer::PlayGlobalWinner();
  Sounds::PlayFenwickVoice("FenwickVoice/score_180");
  Sounds::PlayMainBackgroundAudio();
  EXPECT_EQ(Heard(), "FenwickVoice/score_180 MainBackgroundTrackPlayer");
  EXPECT_EQ(Service<ShellSounds>::Get().EffectVolume(), 0);
}

TEST_F(GameSounds, MusicOffMutesBothWithoutStoppingThem) {
  Sounds::PlayMainBackgroundAudio();
  Sounds::MuteBackgroundAudio(true);
  EXPECT_TRUE(Tracks().MainBackgroundTrackPlayer.IsMuted() && Tracks().InGameBackgroundTrackPlayer.IsMuted());
  EXPECT_TRUE(Tracks().MainBackgroundTrackPlayer.IsPlaying());
  EXPECT_FALSE(GlobalData::Get().IsInGameBackgroundMusicActive());
}

TEST_F(GameSounds, StartingAGameChangesNoSwitch) {
  UserFile::Inst()->isMuteMusicInGame = true;
  Sounds::StartGameMusic();
  EXPECT_EQ(Heard(4), "");
  EXPECT_FALSE(UserFile::Inst()->isMuteMusicMain || Tracks().MainBackgroundTrackPlayer.IsMuted());
}

TEST_F(GameSounds, TheMatchsFanfareEndsTheLegs) {
  Sounds::PlayWinnerAudio();
  SystemSoundPlayer::PlayGlobalWinner();
  EXPECT_EQ(Heard(), "WinnerTrackPlayer WinnerTrackPlayer");
  // Both fanfares have the same name in the list, so the track itself is asked whether the first
  // one was stopped.
  EXPECT_FALSE(Tracks().WinnerTrackPlayer.IsPlaying());
}

TEST_F(GameSounds, TheCallerIsAsLoudAsTheRest) {
  EXPECT_EQ(Tracks().Voice.Volume(), Sounds::MainVolume());
  Sounds::SetMainVolume(0.25);
  for (const SoundTrack* track : {&Tracks().Voice, &Tracks().GameHitTrackPlayer, &Tracks().InGameBackgroundTrackPlayer})
    EXPECT_EQ(track->Volume(), 0.25);
}

TEST_F(GameSounds, ButtonsAreSilentWhileAScreenRestoresItsChoices) {
  Sounds::PauseSoundForStart();
  Play("wait 0.6");
  // Buttons stay silent for another 0.5 seconds: the first Select is lost, the lobby sound is not
  // held back, and the Select after 0.6 seconds is heard.
  Sounds::ResumeSoundForStart(0.5);
  Service<ButtonSounds>::Get().Play(ButtonSound::Select);
  Sounds::PlayIntoLobbyAudio();
  EXPECT_EQ(Heard(0.6), "IntoLobbyTrackPlayer");
  Service<ButtonSounds>::Get().Play(ButtonSound::Select);
  EXPECT_EQ(Heard(), "SelectTrackPlayer");
}

TEST_F(GameSounds, AStylesSoundsServeExceptInGamesWithTheirOwn) {
  // The four hits are read together at the end. BOBS27 keeps its own clip for S1; in 501 the style
  // serves DB but not MISS; a list of five names instead of six gives DB its usual clip back.
  const HitEffectSounds style(QStringList(6, "Mark5Sound"));
  style.ChangeSoundByHitEffect(GAME_TYPE::PRACTICE_BOBS27);
  Hit("S1");
  style.ChangeSoundByHitEffect(GAME_TYPE::ZEROONE_501);
  Hit("DB");
  Hit("MISS");
  HitEffectSounds(QStringList(5, "Mark5Sound")).ChangeSoundByHitEffect(GAME_TYPE::ZEROONE_501);
  Hit("DB");
  EXPECT_EQ(Heard(), "HitSingleClip Mark5Sound HitMissClip HitDoubleBullClip");
}

TEST_F(GameSounds, TheLobbysBackgroundFollowsItsFirstSoundOnly) {
  LobbySounds player;
  player.PlayLobbySound();
  Play("wait 1");
  player.PlayLobbySound();
  EXPECT_EQ(Heard(10), "IntoLobbyTrackPlayer IntoLobbyTrackPlayer MainBackgroundTrackPlayer");
}

TEST_F(GameSounds, SystemMusicStaysOffAfterARestart) {
  LobbySounds::SetSystemMusicToMuteOrNot(true);
  SystemSoundPlayer::PlayGlobalWinner();
  EXPECT_EQ(Heard(), "WinnerTrackPlayer");
  Restart();
  SystemSoundPlayer::PlayGlobalWinner();
  LobbySounds::PlayBackgroundSound();
  // The background counts as playing even when muted, so it takes the empty list below to prove
  // the silence.
  EXPECT_TRUE(LobbySounds::IsBackgroundPlaying());
  EXPECT_EQ(Heard(), "");
}

TEST_F(GameSounds, EachCupIsPouredAndABeerIsCheered) {
  ResultCupAniController glass;
  // The last argument holds everything back for 1.5 seconds: nothing by 1.4, then two cups and the
  // cheer.
  glass.Play(1, 3, 1.5);
  EXPECT_EQ(Heard(1.4), "");
  EXPECT_EQ(Heard(2), "CupClip CupClip CheerClip");
  glass.Play(3, -1, 0);
  EXPECT_EQ(Heard(3), "");
  EXPECT_EQ(glass.cups, 0);
  glass.isRandomCup = true;
  glass.Play(0, 3, 0);
  EXPECT_EQ(Heard(3), "CupClip CupClip CupClip");
}
