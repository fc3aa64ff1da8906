/*
 * Tries what surrounds the home screen: the tour of hints, the menu that falls idle, the ways to
 * the network settings, the notice of a successor and the filter for names. HomeVisit starts the
 * app, and ComeBack leaves home for the settings and returns, which counts as a new visit. Files
 * that the app is to find are written before the step that needs them, in two fixtures by the
 * constructor. Many waits come in pairs just below and above a limit in seconds, so a changed
 * duration fails on one side.
 */
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Preferences.h"
#include "engine/media/Pictures.h"
#include "shell/content/AssetBundleMGR.h"
#include "support/AppTest.h"

class HomeVisit : public AppTest {
protected:
  void GoHome() {
    StartApp();
    Play("until home ; wait 0.5");
  }
  void ComeBack() { Play("tap settings ; until settingsScreen ; wait 0.5 ; tap back ; until home ; wait 0.5"); }
};

using TourTest = HomeVisit;

TEST_F(TourTest, TheFirstHintWaitsAndTheOthersFollow) {
  GoHome();
  // The first hint is still there after 60 seconds and goes only with Next. The second runs out by
  // itself between 4 + 1.8 = 5.8 and 6.1 seconds, so the tap on hint1, which is already showing,
  // doesn't start its time anew.
  const QString first = pilot.Text("hintText"),
                second = Play("wait 60 ; expect hintText " + first + " ; tap Next ; text hintText");
  EXPECT_NE(first, second);
  EXPECT_EQ(Play("wait 4 ; tap hint1 ; wait 1.8 ; text hintText"), second);
  EXPECT_NE(Play("wait 0.3 ; text hintText"), second);
  EXPECT_EQ(Play("wait 3 ; tap hint0 ; wait 5.8 ; text hintText"), first);
  // The preference is written when the tour has run to its end, not when it starts; until then it
  // reads 0.
  EXPECT_EQ(Preferences::GetInt("toturial_1_1"), 0);
  Play("until ZeroOneShow ; wait 5.8 ; expect-shown tour yes ; wait 0.3 ; expect-shown tour no");
  EXPECT_EQ(Preferences::GetInt("toturial_1_1"), 1);
}

TEST_F(TourTest, SkipEndsItForGood) {
  GoHome();
  Play("tap Next ; tap ClickSkip ; wait 7 ; expect-shown tour no ; restart ; until home ; expect-shown tour no");
}

TEST_F(TourTest, UsingTheScreenEndsItUnlessItWasNeverShown) {
  GoHome();
  // Upright the tour isn't shown, so leaving home there doesn't use it up. The second ComeBack
  // follows a tour that was visible, and that ends it.
  Play("size 1080x1920 ; expect-shown tour no");
  ComeBack();
  Play("size 1920x1080 ; expect-shown tour yes");
  ComeBack();
  Play("expect-shown tour no");
}

class KeyPadMenuTest : public HomeVisit {
protected:
  KeyPadMenuTest() {
    // The marker has to be there before GoHome starts the app, so that home comes up as on a
    // marked unit.
    Files::Write("device.info", "Heron=this");
    GoHome();
  }
  bool FillsFromRight(const QString& name) { return pilot.Find(name)->property("fillsFromRight").toBool(); }
};

TEST_F(KeyPadMenuTest, EveryTouchAndKeyKeepsItAwake) {
  // Each use is followed by 9.8 quiet seconds; were one of them not to restart the count of ten,
  // the idle button would show before the next use.
  for (const char* use : {"tap idle0", "tap scoreBoard", "key down", "type z", "tap ShowVolume", "tap HIDE"})
    Play(QString("%1 ; wait 9.8 ; expect-shown IdleButton no").arg(use));
  Play("wait 0.4 ; expect-shown IdleButton yes ; expect-shown play no ; expect-shown RightArea no ; wait 9");
  EXPECT_FALSE(FillsFromRight("idle1"));
  Play("wait 1");
  EXPECT_TRUE(FillsFromRight("idle1") && !FillsFromRight("idle2"));
  Play("tap idle2 ; wait 1 ; expect-shown play yes ; expect-shown RightArea no ; wait 10 ; key up ; expect-shown play yes");
}

TEST_F(KeyPadMenuTest, OnlinePlayNeedsNoBoard) {
  Play(
      "server on ; server account t@x.y secret name=Ann ; restart ; until signIn ; wait 0.5 ; tap account ; type t@x.y ; tap "
      "password");
  Play("type secret ; key return ; until home ; wait 1 ; tap online ; wait 1");
  EXPECT_EQ(pilot.Find("RightArea")->property("color"), QColor("#73b2a1"));
  Play("tap RightArea ; until onlinePick");
}

using WifiSettingsTest = HomeVisit;

TEST_F(WifiSettingsTest, AreOneButtonAwayWhereverTheNetworkIsMissed) {
  StartApp();
  Play("server on ; server account t@x.y secret name=Ann ; restart ; until signIn ; wait 0.5 ; tap account ; type t@x.y");
  Play("tap password ; type secret ; key return ; until home ; wait 1 ; board Tern ; network off ; expect-shown wifiSettings no");
  // Before the identity line a lost network offers no way to the settings, neither on the screen
  // nor in the message. After it the loop finds three.
  Play("tap online ; expect-shown SETTING no ; tap CONFIRM ; network on ; identity wechat 1 ; expect-shown wifiSettings no");
  Play("network off ; fits all");
  for (const char* way :
       {"tap wifiSettings", "tap online ; fits all ; tap SETTING", "tap serverName ; fits all ; tap disconnected/wifiSettings"})
    EXPECT_EQ(Play(QString(way) + " ; opened"), "settings:wifi") << way;
  Play("tap playOffline ; tap online ; dart OK ; expect-shown messageBox no");
}

class SuccessorTest : public HomeVisit {
protected:
  SuccessorTest() { Files::Write("deployment.json", R"({"successorPageAndroid": "http://play.test/2"})"); }
  static void Deliver(const QString& code) {
    QImage picture(16, 9, QImage::Format_RGB32);
    picture.fill(Qt::red);
    Files::Write("Action/Vuradir2.0_" + code + ".png", Pictures::EncodePng(picture));
  }
};

TEST_F(SuccessorTest, ComesWithTheNetworkOnceInAVisit) {
  Deliver("EN");
  GoHome();
  // Three seconds without a network bring nothing, though the picture is there. Once shown, the
  // notice also covers the settings button after a turn to upright, and after DoCancel a network
  // that comes back doesn't raise it again in the same visit.
  Play("wait 3 ; expect-shown successorNotice no ; network on ; fits all");
  Play("size 1080x1920 ; wait 0.1");
  EXPECT_FALSE(pilot.TryTap(pilot.Find("settings")));
  Play("size 1920x1080 ; tap DoCancel");
  Play("network off ; network on ; expect-shown successorNotice no");
  ComeBack();
  Play("expect-shown successorNotice yes ; key escape ; expect-shown successorNotice no ; expect-shown messageBox no");
  ComeBack();
  EXPECT_EQ(Play("tap DoOK ; expect-shown successorNotice no ; opened"), "http://play.test/2");
}

TEST_F(SuccessorTest, NeedsASoundPictureInTheLanguageAndAStorePage) {
  GoHome();
  Play("network on ; language es");
  // Emitting the signal stands in for a finished download, so the conditions can be tried one by
  // one: a picture in the wrong language, one that is no picture, then a sound one on a platform
  // without a store page.
  const auto isShownAfterDownload = [this] {
    emit AssetBundleMGR::Inst()->OnUpdateFileFinished();
    return pilot.IsShown("successorNotice");
  };
  Deliver("EN");
  Files::Write("Action/Vuradir2.0_SP.png", "<html>");
  EXPECT_FALSE(isShownAfterDownload());
  Deliver("SP");
  Device::Get().simulated->platform = DevicePlatform::IOS;
  EXPECT_FALSE(isShownAfterDownload());
  Play("deployment successorPageIOS http://apple.test/2");
  EXPECT_TRUE(isShownAfterDownload());
  EXPECT_EQ(Play("deployment chineseProductName art ; deployment successorPageChina http://cn.test/2 ; tap DoOK ; opened"),
            "http://cn.test/2");
}

using WordFilterTest = HomeVisit;

TEST_F(WordFilterTest, AGuestsNameIsEmptiedBeforeItCounts) {
  GoHome();
  Play("tap scoreBoard ; until chooseGame ; tap next ; until playerSlots ; wait 0.5 ; tap rename ; type Yamashita Scunthorpe");
  Play("expect-shown messageBox no ; key return ; tap rename ; type Motherfucker ; expect messageBox/title Take another look");
  // The box closes by itself after about three seconds and the focus returns to the name, so the
  // next line can type without a tap.
  Play("wait 2.8 ; expect-shown messageBox yes ; wait 0.3 ; expect-shown messageBox no ; expect-state focus typedName");
  Play("type Bo ; key return ; wait 0.5 ; expect-shown \"Bo\" yes");
}

TEST_F(WordFilterTest, ADownloadedListReplacesTheOwn) {
  // The blank lines matter: an empty entry taken for a word would be found in any name.
  Files::Write("Zivarivswords.txt", "\r\nmoo\r\n\r\nbaa\r\n");
  GoHome();
  Play("scene Account/Register ; wait 0.5 ; tap nickName ; type fuck Moo ; expect-shown messageBox no ; type smooth");
  Play("tap CONFIRM ; expect-state focus nickName ; type Ann");
  EXPECT_EQ(pilot.Find("nickName")->property("text"), "Ann");
}
