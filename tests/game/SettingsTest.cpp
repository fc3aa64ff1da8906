/*
 * Changes the app's settings by taps and checks them in the running app, in the stored data and
 * after a restart. The fixture starts the app, OpenSettings() leads from the home screen to the
 * settings, and Leave() must end at home again. Most choices take effect at the tap but stay only
 * if saved, while the sound switches are kept without that. The last tests read the terms, which
 * come from the app itself unless a complete set of files replaces them.
 */
#include "engine/Device.h"
#include "engine/Files.h"
#include "game/presentation/sound/GlobalPlaySoundsSystem.h"
#include "players/GameSettings.h"
#include "players/UserFile.h"
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/JsonController.h"
#include "shell/LocalizationHelper.h"
#include "support/AppTest.h"

namespace {

class SettingsTest : public AppTest {
protected:
  SettingsTest() { StartApp(); }

  void OpenSettings() { Play("until settings ; wait 1 ; tap settings ; until settingsScreen ; wait 1"); }
  void OpenTerms() { Play("tap appTab ; tap toTerms ; until termsScreen ; wait 1"); }
  void Leave(const QString& button) { Play("tap " + button + " ; wait 2 ; expect-state scenes.1 \"Lobby/Home\""); }

  // Puts the options in force into one line, so a failed comparison shows all of them at once.
  static QString Options() {
    const GlobalGameSetting& now = GlobalGameSetting::Get();
    return QString("%1 s, %2 rounds, level %3, bull %4, %5")
        .arg(now.switchRoundSec)
        .arg(now.roundLimit)
        .arg(now.iMatch)
        .arg(now.singleBullScore_50() ? 50 : 25)
        .arg(now.cricketDisplay_III ? "strokes" : "discs");
  }
};

TEST_F(SettingsTest, SavedOptionsAndLanguageSurviveARestart) {
  OpenSettings();
  Play("tap nextAfter/more ; tap nextAfter/more ; tap roundLimit/less ; tap robotLevel/more ; tap bull25 ; tap strokes");
  Play("tap appTab ; tap language5 ; expect gameTab \"Spiel\"");
  Leave("save");

  Restart();
  EXPECT_EQ(Options(), "8 s, 15 rounds, level 2, bull 25, strokes");
  EXPECT_EQ(LocalizationHelper::LanguageID(), LocalizationHelper::German);
  // The same choices are read through a second class, which has its own enums; both must agree
  // after the restart.
  EXPECT_EQ(GlobalData::Get().SwitchRoundMode(), GlobalValues::Swtich_Round_Mode::Second8);
  EXPECT_EQ(GlobalData::Get().RoundLimit(), GlobalValues::Round_Limit::Fifteen);
  EXPECT_EQ(GlobalData::Get().IMatchLevel(), GlobalValues::I_Match_Level::Level2);

  // Saving without a tap must turn each value back into the choice it came from, or the settings
  // would drift with every visit.
  OpenSettings();
  Leave("save");
  EXPECT_EQ(Options(), "8 s, 15 rounds, level 2, bull 25, strokes") << "saving what was left alone changes nothing";
  EXPECT_EQ(JsonController::GetJsonObject().CricketStyle, 1);
}

TEST_F(SettingsTest, TheSixthChoiceWaitsTenSecondsOnBothPaths) {
  OpenSettings();
  // Five steps from the first choice reach the sixth, the longest wait; the number of seconds and
  // the enum must both say 10.
  for (int step = 0; step < 5; ++step) Play("tap nextAfter/more");
  Leave("save");
  Restart();
  OpenSettings();
  Play("expect nextAfter/value Always 10 s");
  EXPECT_EQ(GlobalGameSetting::Get().switchRoundSec, 10);
  EXPECT_EQ(GlobalData::Get().SwitchRoundMode(), GlobalValues::Swtich_Round_Mode::Second10);
}

TEST_F(SettingsTest, WithoutSaveHomeBringsTheOldOnesBack) {
  OpenSettings();
  // One step up from 20 rounds is no limit, which Options() shows as 0 rounds.
  Play("tap roundLimit/more ; expect roundLimit/value \"No limit\" ; tap bull25");
  Leave("save");

  OpenSettings();
  Play("tap defaults ; tap appTab ; tap language6");
  // The defaults are in force before any save, and the stored object already holds them; choice 3
  // there goes with 20 rounds.
  EXPECT_EQ(Options(), "0 s, 20 rounds, level 0, bull 50, discs");
  EXPECT_EQ(JsonController::GetJsonObject().RoundLimit, 3);
  Play("key escape ; wait 2");
  // Leaving by the key brings back what was last saved, no limit and bull 25, and undoes the
  // tapped language too.
  EXPECT_EQ(Options(), "0 s, 0 rounds, level 0, bull 25, discs");
  EXPECT_EQ(LocalizationHelper::LanguageID(), LocalizationHelper::English);
}

TEST_F(SettingsTest, SoundSwitchesNeedNoSaveAndSurviveARestart) {
  OpenSettings();
  Play("tap roundLimit/less ; tap toSound ; tap music/off ; tap effects/off ; tap caller/off");
  // Taking the sounds empties the list, so the next call sees just those made after all switches
  // were off, with a key and a tap between.
  TakeSounds();
  // The key closes only the sound box: the 15 rounds, not saved yet, must still stand in the
  // settings behind it.
  Play("key escape ; wait 1 ; expect-shown volumeBox no ; expect roundLimit/value 15 ; tap appTab ; wait 1");
  EXPECT_EQ(TakeSounds(), QStringList());
  EXPECT_FALSE(JsonController::GetJsonObject().IsInGameEffectMusicActive);

  Restart();
  const UserFile& stored = *UserFile::Inst();
  // The file stores what is mute, the other object what is active, so the same switch reads as
  // true here and false there.
  EXPECT_TRUE(stored.isMuteMusicMain && stored.isMuteMusicInGame && stored.isMuteSounds && stored.isMuteFenwickVoice);

  OpenSettings();
  // The slider is dragged towards the "on" button of the caller, far enough to the right for a
  // volume above 0.6.
  Play("tap toSound ; tap music/on ; drag volume/slider caller/on ; expect-shown volumeBox yes ; tap HIDE");
  EXPECT_FALSE(stored.isMuteMusicMain || stored.isMuteMusicInGame);
  EXPECT_TRUE(JsonController::GetJsonObject().IsInGameBackgroundMusicActive);
  EXPECT_GT(GlobalPlaySoundsSystem::MainVolume(), 0.6);
}

TEST_F(SettingsTest, OnlyAndroidLeadsToThePhonesHomeScreen) {
  OpenSettings();
  Play("tap appTab ; expect-shown phoneHome no");
  Leave("save");
  // The platform is changed only after leaving, so that the screen opened next has to take it into
  // account.
  Device::Get().simulated->platform = DevicePlatform::Android;
  OpenSettings();
  Play("tap appTab ; tap phoneHome ; fits all ; expect-shown settingsScreen yes");
  EXPECT_EQ(Device::Get().homeScreens, 1);
}

TEST_F(SettingsTest, TermsArePackagedInEveryLanguage) {
  OpenSettings();
  QSet<QString> texts;
  for (int language = 1; language <= 8; ++language) {
    Play(QString("tap appTab ; tap language%1").arg(language));
    OpenTerms();
    texts << Play("text reading") << Play("tap privacy ; text reading");
    EXPECT_TRUE(Play("tap credits ; text reading").contains("creativecommons.org/licenses/by-sa/3.0"));
    Play("key escape ; until settingsScreen ; wait 1");
  }
  // Eight languages with two texts each make 16. The set merges equal texts and the empty one is
  // taken out, so a language that lacks a text or borrows another's brings the number down.
  texts.remove("");
  EXPECT_EQ(texts.size(), 16);
}

TEST_F(SettingsTest, OnlyACompleteSetOfFilesReplacesTheTerms) {
  for (int language = 1; language <= 8; ++language)
    for (const char* kind : {"PR", "TC"}) Files::Write(QString("privateRule/%1_%2.txt").arg(kind).arg(language), kind);
  OpenSettings();
  OpenTerms();
  Play("expect reading \"TC\" ; tap privacy ; expect reading \"PR\" ; tap back ; until settingsScreen ; wait 1");

  // One of sixteen files goes, and it is not the kind that the screen shows first; still the whole
  // set is dropped and the app's own text returns.
  Files::Remove("privateRule/PR_8.txt");
  OpenTerms();
  EXPECT_TRUE(Play("text reading").startsWith("This app keeps the score"));
}

}  // namespace
