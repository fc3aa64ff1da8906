/*
 * Pins down what a player record shows and which values it accepts from outside. Each test fills a
 * UserInfo or a setting directly, then reads it back through the getters or the Uncalled queries.
 * The language and the global game setting are shared by the whole process, so the last test
 * resets the global setting it changed.
 */
#include <cmath>
#include "diagnostics/uncalled/UserQueries.h"
#include "engine/Files.h"
#include "players/Portraits.h"
#include "players/UserInfo.h"
#include "shell/GlobalGameSetting.h"
#include "shell/LocalizationHelper.h"
#include "support/AppTest.h"

using UserInfoTest = AppTest;

TEST_F(UserInfoTest, AGuestKeepsTheSeatNameUntilHeIsGivenOne) {
  StartResidents();
  UserInfo user;
  // Set while the uid still has its default value, this name must not outlive the change to -2:
  // the seat name Player 2 is shown.
  user.SetNickName("Too early");
  user.uid = -2;
  EXPECT_EQ(user.ShownName(), "Player 2");
  user.SetNickName("Emma");
  EXPECT_EQ(user.ShownName(), "Emma");
  EXPECT_EQ(user.ToString(), "UID(-2),NickName(Emma),PhotoID(0),loginType(GUEST),");

  // What any language calls the seat was typed by nobody.
  LocalizationHelper::SetLanguage(LocalizationHelper::German);
  // For uid -2 the English and the Japanese seat name both count as untyped and are shown in
  // German. Player 1 is another seat's name, so it stays as it is.
  for (const auto& [name, shown] :
       {std::pair("Player 2", "Spieler 2"), {"プレイヤー 2", "Spieler 2"}, {"Player 1", "Player 1"}}) {
    user.SetNickName(name);
    EXPECT_EQ(user.ShownName(), shown);
  }

  user.isAI = true;
  user.AIName = "Robot-2 Lv3";
  EXPECT_EQ(user.ShownName(), "Robot-2 Lv3");
}

TEST_F(UserInfoTest, AMissingOrDamagedPhotoShowsTheGuestPicture) {
  UserInfo user;
  const QUrl guest = Portraits::Url(Portraits::guest);
  EXPECT_EQ(user.ShownPhoto(), guest);

  user.SetPhoto(Portraits::Jpeg(Portraits::localGuestMain));
  const QUrl own = user.ShownPhoto();
  EXPECT_NE(own, guest);
  EXPECT_EQ(user.ShownPhoto(), own);
  EXPECT_EQ(Uncalled::GetPhotoSprite(user).size(), QSize(512, 512));

  // Spaces and small letters are accepted and the three bytes are kept, but they decode to no
  // picture, so the guest is shown again.
  user.SetHexPhoto("ff d8 0a");
  EXPECT_EQ(Uncalled::hexPhoto(user), "FFD80A");
  EXPECT_TRUE(Uncalled::GetPhotoSprite(user).isNull());
  EXPECT_EQ(user.ShownPhoto(), guest);
}

TEST_F(UserInfoTest, EachRobotLevelHasAPicture) {
  UserInfo user;
  user.isAI = true;
  QSet<QString> pictures;
  // Seven levels share five pictures. The colon turns the URL's path into a resource path that
  // QImage can open.
  for (user.Level = 0; user.Level <= 6; ++user.Level) pictures << ':' + user.ShownPhoto().path();
  EXPECT_EQ(pictures.size(), 5);
  for (const QString& picture : pictures) EXPECT_FALSE(QImage(picture).isNull()) << picture;
}

TEST_F(UserInfoTest, ChoosingAStyleMarksItsItem) {
  UserInfo user;
  Uncalled::AssignDefaultStoreItems(user);
  const auto used = [&] { return std::pair(user.storeItems_Animation[0].isUsed, user.storeItems_Animation[1].isUsed); };
  user.SetInGameAnimation("vector");
  EXPECT_EQ(used(), std::pair(true, false));
  EXPECT_EQ(Uncalled::InGameAnimationStoreItem(user), &user.storeItems_Animation[0]);
  user.SetInGameAnimation("AnimFancy");
  EXPECT_EQ(used(), std::pair(false, true));
  EXPECT_EQ(Uncalled::InGameAnimationStoreItem(user), nullptr);
  // This name moves no mark: item 1 stays the used one.
  user.SetInGameAnimation("animVector");
  EXPECT_EQ(used(), std::pair(false, true));

  user.storeItems_Effect[1].content_PosType = ContentPosType::Center;
  user.SetInGameEffect("animJAPAN");
  EXPECT_EQ(Uncalled::InGameEffect_pos_type(user), ContentPosType::Center);
  user.SetInGameEffect("Unknown");
  EXPECT_EQ(Uncalled::InGameEffect_pos_type(user), ContentPosType::RightBottom);
}

TEST_F(UserInfoTest, NamesFromOutsideStayInTheirFolders) {
  // The last two files lie where Own/Deeper and .. would lead, so falling back to Default shows
  // that the name was refused, not that the file was absent.
  for (const char* file : {"Animation/InkCN/a.mp4", "Animation/Own/a.mp4", "Animation/Own/Deeper/a.mp4", "a.mp4"})
    Files::Write(file, "x");
  const std::pair<const char*, QString> folders[] = {{"AnimInkCN", "InkCN"}, {"Own", "Own"},  {"Japan", "Default"},
                                                     {"..", "Default"},      {"", "Default"}, {"Own/Deeper", "Default"}};
  for (const auto& [style, folder] : folders) {
    UserInfo user;
    user.SetInGameAnimation(style);
    EXPECT_EQ(user.getAnimationURL("a.mp4"), Files::Path("Animation/" + folder + "/a.mp4")) << style;
  }

  EXPECT_EQ(PlayerStoreItem{.conver_fileName = "covers/a.png"}.conver_fullFileName(),
            QUrl::fromLocalFile(Files::Path("covers/a.png")));
  for (const char* cover : {"../a.png", "covers/../../a.png", "..\\a.png", ""})
    EXPECT_TRUE(PlayerStoreItem{.conver_fileName = cover}.conver_fullFileName().isEmpty()) << cover;
}

TEST_F(UserInfoTest, TheSummaryHasShortFiniteNumbersAndTheWholeUid) {
  UserInfo user;
  // This is 2^53 + 1, the first whole number that a double can't hold, so it must not pass through
  // one on the way out or in.
  user.uid = 9007199254740993;
  user.SetNickName("Zoë");
  user.PPD = 1200.f / 54;
  user.MPR = NAN;
  user.Rating = INFINITY;
  const QString summary = user.Summary().ToJson();
  EXPECT_EQ(summary, R"({"MPR":0,"PPD":22.222221,"Rating":0,"name":"Zoë","uid":9007199254740993})");

  UserInfo read;
  ASSERT_TRUE(read.SetData(summary));
  EXPECT_EQ(read.uid, user.uid);
  EXPECT_EQ(read.PPD, user.PPD);
  // The name is written into the summary but not taken from it.
  EXPECT_TRUE(read.nickName().isNull());
}

TEST_F(UserInfoTest, ASummaryIsReadWholeOrNotAtAll) {
  UserInfo user;
  // Numbers may come as text, and Infinity is read as 0.
  ASSERT_TRUE(user.SetData(R"({"uid":"7","PPD":Infinity,"MPR":"2.5","Rating":3})"));
  for (const char* damaged : {"", "[1]", R"({"uid":8,"PPD":1,"MPR":1})", R"({"uid":8,"PPD":1,"MPR":"x","Rating":1})",
                              R"({"uid":8.5,"PPD":1,"MPR":1,"Rating":1})", R"({"uid":8,"PPD":NaN,"MPR":1,"Rating":1})"})
    EXPECT_FALSE(user.SetData(damaged)) << damaged;
  // The values of the first summary must survive all six damaged ones, even those whose uid is
  // readable.
  EXPECT_EQ(std::tuple(user.uid, user.PPD, user.MPR, user.Rating), std::tuple(7, 0.f, 2.5f, 3.f));
}

TEST_F(UserInfoTest, ResettingASeatKeepsItsInAndOutRules) {
  StartResidents();
  PlayerGameSetting setting{
      .roundIN = RoundCondition::DOUBLE, .roundOUT = RoundCondition::MASTER, .points = 301, .CricketMarkSetting = {3}};
  EXPECT_EQ(setting.bullscore_ingame, BULL::TYPE5050);
  GlobalGameSetting::Get().singleBull = BULL::TYPE2550;
  setting.Reset();
  // Put back before the check, so that no later test starts with the changed bull.
  GlobalGameSetting::Get() = {};
  EXPECT_EQ(
      std::tuple(setting.roundIN, setting.roundOUT, setting.points, setting.CricketMarkSetting[0], setting.bullscore_ingame),
      std::tuple(RoundCondition::DOUBLE, RoundCondition::MASTER, 0, 0, BULL::TYPE2550));
}
