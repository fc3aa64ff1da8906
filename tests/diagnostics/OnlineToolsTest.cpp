/*
 * Tries the tools that need a server: the test account, requests sent by hand, replies made up on
 * the phone, a second player, web probes and Apple's sign-in. The fixture starts a local game
 * server and points the app at a test account. Each test then performs steps in the app and looks
 * at the requests the server received, so the requests of earlier steps have to be taken away
 * first.
 */
#include "diagnostics/TesterTest.h"
#include "engine/Files.h"
#include "pilot/PilotServer.h"
#include "support/Bundles.h"

namespace {

using testing::HasSubstr;
using testing::Not;

// The app on its login screen, with a test account in its settings.
class OnlineTools : public TesterTest {
protected:
  // The settings and the server must be in place before the restart, since the app starts anew
  // with them. The final "server got" takes away the requests of the start.
  OnlineTools() {
    Files::Write("deployment.json", R"({"ID": "t@x.y", "PWD": "bullseye"})");
    Play("server on ; server account t@x.y bullseye name=Ann ; restart ; until signIn ; wait 1.5 ; server got");
  }
  // Ends by taking the requests of the sign-in, so that Got() afterwards returns just those made
  // later.
  void SignIn() {
    Tap("testAccount", 5);
    Play("until home ; wait 1.5 ; server got");
  }
  // Waits first, because a request leaves the app some time after the tap that caused it.
  std::string Got() { return Play("wait 1.1 ; server got").toStdString(); }
};

TEST_F(OnlineTools, FiveQuickTapsSignInTheTestAccount) {
  // Taps 0.8 seconds apart need 3.2 seconds for five, too slow to count as quick.
  Tap("testAccount", 5, 0.8);
  EXPECT_THAT(Got(), Not(HasSubstr("login")));
  SignIn();
  Play("expect-state user.name Ann");
  EXPECT_EQ(TimesLogged("bullseye"), 0);
}

TEST_F(OnlineTools, TheServerHearsOfTheGMToolAndADeletionAsksFirst) {
  SignIn();
  Unlock();
  EXPECT_THAT(Got(), HasSubstr("\"dartStatus\":2"));
  Play("tap App ; tap DoDelAccount ; wait 0.5 ; tap CANCEL");
  EXPECT_THAT(Got(), Not(HasSubstr("deleteAccount")));
  Play("tap Net ; tap serialNumberPart ; type 77 ; tap TestGetVydProducts ; tap TestDownloadPhoto");
  Play("tap TestAddVydProduct ; wait 1 ; tap CONFIRM");
  // The typed 77 is the end of the serial number; the tool puts the leading part before it.
  EXPECT_THAT(Got(),
              testing::AllOf(testing::ContainsRegex("A0000[0-9]+77"), HasSubstr("getVydProducts"), HasSubstr("getUserPhoto")));
  Play("tap TestEffect");
  EXPECT_THAT(Got(), HasSubstr("playerProfileEffect"));
  Play("tap TestTheme");
  EXPECT_THAT(Got(), HasSubstr("playerProfileTheme"));
  Play("tap App ; tap DoDelAccount ; wait 0.5 ; tap SUBMIT");
  EXPECT_THAT(Got(), HasSubstr("deleteAccount"));
}

TEST_F(OnlineTools, MadeUpRepliesInviteAndStartAnOnlineGame) {
  SignIn();
  Unlock();
  Play("tap Net ; tap TestRequestInvite ; until invitation ; wait 0.5 ; key escape ; tap btn_ShowHide");
  Play("tap TestOnline_DoUpdateRoomInfoFor2PPlayer ; until throwOrder ; wait 1");
  Play("tap CONFIRM ; wait 0.5");  // the server knows neither the room nor the opponent
  Play("tap TestToss ; wait 1 ; tap TestStartGame ; wait 2");
  EXPECT_EQ(State()["players"].toArray().size(), 2);
}

TEST_F(OnlineTools, TheNetPageShowsAPhotoAndThrowsAPartnersDart) {
  SignIn();
  Unlock();
  const QString photo = Bundles::Png(Qt::red).toHex();
  // The server is given a photo as hex text inside JSON, made from a real PNG, so the page has to
  // decode it before testImg can appear.
  Play("server answer getUserPhoto " +
       QString(R"({"uid":214,"photoId":166,"type":0,"slotId":0,"photoVersion":1,"photo":"%1"})").arg(photo));
  Play("tap Net ; tap TestDownloadPhoto ; wait 1.5 ; expect-shown testImg yes ; tap btn_ShowHide");

  Play("peer Bob ; peer invites select=2 ; until invitation ; wait 0.5 ; tap accept ; until waitNotice ; wait 1");
  Play("tap btn_ShowHide");
  // This user id needs more than 32 bits. The dart thrown in its name is a triple 20: 501 - 60 =
  // 441.
  Enter("uid", "5000000002");
  Play("tap TestShoot ; wait 1 ; expect-state players.0.score 441");
}

TEST_F(OnlineTools, OnlyQRDataThatCanBeReadIsSent) {
  SignIn();
  OpenTool("TestQRCodeJoinRoom");
  Enter("text_room_id", "room-7");
  Enter("text_room_pos", "2");
  // An inviter's id that is no number must stop the whole request, not go out as 0. The valid id
  // after it exceeds 32 bits and must arrive unshortened.
  Enter("text_invetorUID", "abc");
  Play("tap DoTest");
  EXPECT_THAT(Got(), Not(HasSubstr("joinRoomByQRCode")));
  Enter("text_invetorUID", "5000000000");
  Play("tap DoTest");
  EXPECT_THAT(Got(), testing::AllOf(HasSubstr("\"InviterUid\":5000000000"), HasSubstr("\"index\":2"), HasSubstr("room-7")));
}

TEST_F(OnlineTools, TheProbeLogsTheBodyOrTheError) {
  SignIn();
  OpenTool("TestHttp");
  const QString server = QString("http://%1:%2/").arg(Rig::GameServer::OwnAddress(0).toString()).arg(Rig::statusPort);
  for (const auto& [path, logged] : {std::pair{"GameS/gs/test", "{"}, {"nothing", "HTTP error 404"}}) {
    // The first path answers with a JSON body, recognized by its brace; the second does not exist
    // and must log the error instead.
    Enter("url", server + path);
    Play("tap DoTest");
    EXPECT_TRUE(pilot.WaitFor([&, part = logged] { return pilot.Text("toolLog").contains(part); })) << Text("toolLog");
  }
}

TEST_F(OnlineTools, ApplesFirstAnswerIsKeptAndPassedOnWithoutShowingItsToken) {
  SignIn();
  Play("identity apple 1001 Ann Lee");
  OpenTool("TestAppleSignIn");
  // The first VydLogin comes before any answer from Apple and sends nothing. The second DoLogin
  // gets an answer without a name, and the data must still hold "Ann Lee" from the first.
  Play(
      "expect txtData \"No Apple Sign Data\" ; tap VydLogin ; tap DoLogin ; identity apple 1001 ; tap DoLogin ; tap "
      "DoGetAppleSignData");
  EXPECT_EQ(Text("txtData"), R"({"email":"","id":"1001","name":"Ann Lee"})");
  EXPECT_EQ(TimesLogged("token-1001"), 0);
  // The state is asked for the identity of the first answer: the phone now knows just 1002, so
  // reopening the tool gives NotFound until 1001 is back.
  Play(
      "expect txtState \"\" ; tap DoGetAppleSignState ; expect txtState Authorized ; identity apple 1002 ; key escape ; until "
      "home");
  OpenTool("TestAppleSignIn");
  Play("expect txtState NotFound ; identity apple 1001 ; tap DoGetAppleSignState ; expect txtState Authorized");
  EXPECT_THAT(Got(), Not(HasSubstr("login")));
  Play("tap VydLogin");
  EXPECT_THAT(Got(), HasSubstr("1001@apple.test"));
}

}  // namespace
