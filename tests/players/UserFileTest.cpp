/*
 * Tests what UserFile and the preferences keep from one run of the app to the next: sounds, match
 * legs, game options, averages, photos, the sign-in and cached answers. The usual path is to
 * change a value, save it, call Restart() and read it again. Where a test needs stored data that
 * is old, odd or damaged, it writes the raw preference or file before StartResidents() or
 * Restart(), as the values are read at the start.
 */
#include <QDirIterator>
#include <QRegularExpression>
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "players/UserFile.h"
#include "players/UserMGR.h"
#include "shell/AppMode.h"
#include "shell/GlobalData.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "support/AppTest.h"

namespace {

using UserFileTest = AppTest;

// Both look their object up at each call, so no test holds on to one from before a Restart().
UserFile& File() { return *UserFile::Inst(); }
UserInfo& Guest(int seat) { return *UserMGR::Inst()->GetPlayUser(seat); }

}  // namespace

TEST_F(UserFileTest, AFirstRunHasAllSoundsOnAndTheBuiltInPresets) {
  StartResidents();
  EXPECT_FALSE(File().isMuteFenwickVoice || File().isMuteSounds || File().isMuteMusicMain || File().isMuteMusicInGame);
  EXPECT_EQ(File().fMusicVolume, 50);
  EXPECT_EQ(File().lsMatchGame(5), QList<int>({1, 7, 13, 15, 18}));
  EXPECT_EQ(File().lsMatchGame(21).size(), 20);
  EXPECT_TRUE(UserFile::LoadStoreItemList().startsWith("index,"));
  // The list above is the built-in one: loading it stores nothing.
  EXPECT_FALSE(Preferences::Has("StoreItemList"));
}

TEST_F(UserFileTest, SettingsOutlastARestart) {
  StartResidents();
  File().isMuteMusicInGame = File().isMuteFenwickVoice = true;
  File().SaveSoundMusicSetting();
  File().SaveUseFenwickVoice();
  File().lsMatchGame(3) = {2, 8, 13};
  // An emptied list is saved too, and comes back as a single 0 rather than as the preset.
  File().lsMatchGame(7).clear();
  File().SaveMatchGameLegs();
  GlobalGameSetting::Get() = {
      .iMatch = 4, .singleBull = BULL::TYPE2550, .cricketDisplay_III = true, .roundLimit = 0, .switchRoundSec = 6};
  UserFile::SaveGlobalSettings();
  // Clears the options in memory, so that what is found after the restart can only have been
  // stored.
  GlobalGameSetting::Get() = {};
  LocalizationHelper::SetLanguage(LocalizationHelper::German);
  UserFile::SaveLanguageSetting();
  File().LoadOpenAppCount();
  const int starts = File().OpenAppCount;

  Restart();
  EXPECT_EQ(std::tuple(File().isMuteMusicMain, File().isMuteMusicInGame, File().isMuteFenwickVoice),
            std::tuple(false, true, true));
  EXPECT_EQ(File().lsMatchGame(3), QList<int>({2, 8, 13}));
  EXPECT_EQ(File().lsMatchGame(7), QList<int>{0});
  const GlobalGameSetting game = GlobalGameSetting::Get();
  EXPECT_EQ(std::tuple(game.iMatch, game.singleBullScore_50(), game.cricketDisplay_III, game.roundLimit, game.switchRoundSec),
            std::tuple(4, false, true, 0, 6));
  EXPECT_EQ(GlobalData::Get().CricketDisplay(), GlobalValues::Cricket_Display::OldStyle);
  EXPECT_EQ(Guest(0).nickName(), "Spieler 1");
  File().LoadOpenAppCount();
  // A second call in the same run must not count another start.
  File().LoadOpenAppCount();
  EXPECT_EQ(File().OpenAppCount, starts + 1);
}

TEST_F(UserFileTest, GameOptionsOfAnEarlierVersionAreFoundAndTheSettingsFileKeepsItsForm) {
  // The members that saving must carry over unchanged, down to the line break at the end.
  const QByteArray rest = R"("IsInGameBackgroundMusicActive":true,"IsInGameEffectMusicActive":true,"IsSystemMusicActive":true,)"
                          R"("SavedFavoriteGame":"0,0,99"})"
                          "\n";
  Files::Write("jsonData.json",
               R"({"RoundSwitchMode":5,"RoundLimit":1,"CricketStyle":1,"InBullScore":0,"IMatchLevel":3,)" + rest);
  StartResidents();
  // The file holds codes, not values: RoundLimit 1 means 10 rounds and RoundSwitchMode 5 means 10
  // seconds. They count here because no preference has been set yet.
  const GlobalGameSetting& game = GlobalGameSetting::Get();
  EXPECT_EQ(std::tuple(game.iMatch, game.singleBull, game.cricketDisplay_III, game.roundLimit, game.switchRoundSec),
            std::tuple(3, BULL::TYPE5050, true, 10, 10));
  EXPECT_EQ(GlobalData::SwitchRoundMode(), GlobalData::Swtich_Round_Mode::Second10);

  // Once there are preferences, they win over the file at the next start.
  Preferences::SetString("GlobalSettingSingleBull50", "False");
  Preferences::SetString("GlobalSettingCricketDisplayIII", "False");
  Preferences::SetInt("GlobalSettingRoundLimit", 15);
  Preferences::SetInt("GlobalSettingSwitchRoundSec", 15);
  Preferences::SetInt("GlobalSettingIMatch", 0);
  Restart();
  EXPECT_EQ(std::tuple(game.iMatch, game.singleBull, game.cricketDisplay_III, game.roundLimit, game.switchRoundSec),
            std::tuple(0, BULL::TYPE2550, false, 15, 15));
  // Saving turns the values back into the file's codes: 15 rounds become 2, and 15 seconds become
  // 3.
  UserFile::SaveGlobalSettings();
  EXPECT_EQ(Files::Read("jsonData.json").value(),
            R"({"RoundSwitchMode":3,"RoundLimit":2,"CricketStyle":0,"InBullScore":0,"IMatchLevel":0,)" + rest);

  Preferences::SetInt("GlobalSettingRoundLimit", -5);
  Preferences::SetInt("GlobalSettingSwitchRoundSec", 7);
  Preferences::SetInt("GlobalSettingIMatch", 9);
  Restart();
  // Rounds and seconds go to 20 and 0, not back to the 15 and 15 of the run before.
  EXPECT_EQ(std::tuple(game.iMatch, game.roundLimit, game.switchRoundSec), std::tuple(0, 20, 0)) << "there is no such choice";
}

TEST_F(UserFileTest, AveragesAreStoredAfterTheFrameAndWhenTheAppIsClosedBeforeIt) {
  StartResidents();
  Guest(0).PPD = 21.5f;
  File().SaveUserInfo(Guest(0));
  // SaveUserInfo() only notes the user; the preference is written once a frame has passed.
  EXPECT_FALSE(Preferences::Has("UserInfo:-1"));
  Play("wait 0.1");
  EXPECT_TRUE(Preferences::Has("UserInfo:-1"));

  Guest(1).MPR = 2.25f;
  // No frame passes between this and Restart(), so closing the app has to write what is still
  // waiting.
  File().SaveUserInfo(Guest(1));
  // A robot's average must not end up with the guest whose seat it takes.
  Guest(2).isAI = true;
  Guest(2).PPD = 50;
  File().SaveUserInfo(Guest(2));
  Restart();
  EXPECT_EQ(Guest(0).PPD, 21.5f);
  EXPECT_EQ(Guest(1).MPR, 2.25f);
  AppMode::Inst()->SetStandalone(true);
  EXPECT_EQ(UserMGR::Inst()->GetPartnerByUid(-2)->MPR, 2.25f);
  EXPECT_EQ(Guest(2).PPD, 0);
}

TEST_F(UserFileTest, ThePhotosKeptHaveALimitAndTheOldestGo) {
  StartResidents();
  const QString megabyte(1 << 20, 'F');
  // Asking counts as use: the loop asks for photo 1 each time and so keeps it, while photo 2,
  // never asked for, is the first to go.
  const auto has = [](qint64 uid) { return !UserFile::loadNetMsg(uid, "userPhoto", "1").isEmpty(); };
  for (qint64 uid = 1; uid <= 40; ++uid) {
    UserFile::SaveNetMsg(uid, "userPhoto", "1", {{"photo", megabyte}});
    EXPECT_TRUE(has(1)) << "it is looked at all the time";
  }
  EXPECT_FALSE(has(2));
  EXPECT_TRUE(has(40));
  qint64 bytes = 0;
  for (const QString& name : Files::List("preferences")) bytes += Files::Read("preferences/" + name)->size();
  // Forty photos of 1 << 20 characters would take more than 40 MiB; all preferences together must
  // stay below 34.
  EXPECT_LT(bytes, 34 << 20);
}

// Each value is damaged in its own way and written before the start, which must get by with
// defaults and keep what can still be read.
TEST_F(UserFileTest, DamagedValuesDoNotBreakTheStart) {
  Preferences::SetString("UserInfo:-1", R"({"uid":-1,"PPD":)");
  Preferences::SetString("UserInfo:-2", R"({"uid":-2,"PPD":12,"MPR":Infinity,"Rating":0})");
  Preferences::SetString("MatchGame_3_leg", "1,x,7");
  Preferences::SetString("MatchGame_5_leg", "2,2,2,2,2");
  Preferences::SetString("MuteMusicMain", "maybe");
  Preferences::SetString("SoundMute", "TRUE");
  Preferences::SetString("[0]-[login]", "{");
  StartResidents();
  EXPECT_EQ(Guest(0).uid, -1);
  // Infinity isn't valid JSON, yet the PPD next to it is still read.
  EXPECT_EQ(Guest(1).PPD, 12);
  // One bad entry discards the whole list: 1,x,7 gives the preset 1, 7, 18 instead of just
  // replacing the x.
  EXPECT_EQ(File().lsMatchGame(3), QList<int>({1, 7, 18}));
  // Repeated games are a valid choice and stay.
  EXPECT_EQ(File().lsMatchGame(5), QList<int>(5, 2));
  // Case doesn't matter, so "TRUE" mutes; a word that is neither true nor false leaves the
  // default.
  EXPECT_EQ(std::pair(File().isMuteMusicMain, File().isMuteSounds), std::pair(false, true));
  EXPECT_TRUE(UserFile::loadNetMsg("login").isEmpty());
  EXPECT_GE(TimesLogged("MatchGame_3_leg"), 1);
}

TEST_F(UserFileTest, TheGuestIdIsMadeOnce) {
  // One digit too many, so this stored id is replaced by a new one of 18 digits, which then has to
  // last.
  Preferences::SetString("GuestDeviceID", QString(19, '1'));
  StartResidents();
  const QString id = File().LoadGuestDeviceID();
  EXPECT_TRUE(QRegularExpression("^\\d{18}$").match(id).hasMatch()) << id;
  Restart();
  EXPECT_EQ(File().LoadGuestDeviceID(), id);
}

TEST_F(UserFileTest, QuittingKeepsTheSignInAndNoFileHoldsItsCredential) {
  StartResidents();
  UserFile::SaveAutoLoginInfo({"2", "emma@example.com", "hunter2", 42});
  Restart();
  UserFile::AutoLoginInfo info;
  ASSERT_TRUE(UserFile::LoadAutoLoginInfo(info));
  EXPECT_EQ(std::tuple(info.type, info.name, info.credential, info.uid), std::tuple("2", "emma@example.com", "hunter2", 42));
  // Goes through all files below the data folder, so a copy of the credential in any of them would
  // be found.
  for (QDirIterator files(Files::DataFolder(), QDir::Files, QDirIterator::Subdirectories); files.hasNext();)
    EXPECT_FALSE(Files::Read(files.next())->contains("hunter2")) << files.filePath();

  UserFile::ClearAutoLoginInfo();
  EXPECT_FALSE(UserFile::LoadAutoLoginInfo(info));
  // A load that finds nothing also resets the struct, so the values of the earlier load don't
  // linger in it.
  EXPECT_EQ(std::tuple(info.type, info.name, info.credential, info.uid), std::tuple("1", "", "", 0));
}

TEST_F(UserFileTest, CachedAnswersReadBackUnderTheirOwnKeyOnly) {
  StartResidents();
  // Quotes, a line break and letters beyond ASCII have to survive, and so does the path: a
  // backslash followed by u00eb, which must not turn into ë.
  const QJsonObject answer{{"name", "Zoë 玩家 \"\n"}, {"path", "\\u00eb"}, {"photo", QString(200'000, 'A')}};
  UserFile::SaveNetMsg(5, "playerDetail", "mainType-1", answer);
  Restart();
  // The stored text has the letters themselves, not escapes for them.
  EXPECT_TRUE(Preferences::GetString("[5]-[playerDetail]-[mainType-1]").contains("Zoë 玩家"));
  EXPECT_TRUE(UserFile::loadNetMsg(5, "playerDetail", "mainType-1") == answer);
  EXPECT_TRUE(UserFile::loadNetMsg(5, "playerDetail").isEmpty());
  // Without a uid the main user's is taken, which isn't 5 yet; the same call finds the answer once
  // it is.
  EXPECT_TRUE(UserFile::loadNetMsg("playerDetail", "mainType-1").isEmpty());

  UserMGR::Inst()->mainUser()->uid = 5;
  EXPECT_FALSE(UserFile::loadNetMsg("playerDetail", "mainType-1").isEmpty());
  // NetMsgKey() builds the key that SaveNetMsg() stored under, here
  // [5]-[playerDetail]-[mainType-1].
  UserFile::DeleteKey(UserFile::NetMsgKey(5, "playerDetail", "mainType-1"));
  EXPECT_TRUE(UserFile::loadNetMsg("playerDetail", "mainType-1").isEmpty());
}
