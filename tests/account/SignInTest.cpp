/*
 * These tests run the app's main sign-in against a server that is nothing but a listening socket,
 * so each answer, its timing and its absence lie in the test's hands. The constructor writes a
 * server list that points to this socket, opens it and starts the app. From then on a test
 * alternates between script lines that work the screens and calls that take a request from the
 * connection or write an answer to it. Closing and reopening the socket stands for an outage.
 */
#include <QCoreApplication>
#include <QJsonDocument>
#include <QTcpServer>
#include <QTcpSocket>
#include <QtEndian>
#include "account/PrivateDataTool.h"
#include "engine/App.h"
#include "engine/Clock.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Keychain.h"
#include "engine/Scenes.h"
#include "game/setup/choice/GameChoices.h"
#include "game/setup/choice/LastChoice.h"
#include "net/wire/Packet.h"
#include "players/UserMGR.h"
#include "shell/content/AssetBundleMGR.h"
#include "shell/dialogs/MessageBox.h"
#include "support/AppTest.h"

namespace {

// This uid is one above 2 to the power of 53, the first whole number that a double can't hold. It
// travels as a string so that no digit is lost on the way.
const QJsonObject ann = {{"loginType", 2}, {"uid", "9007199254740993"}, {"nickName", "Ann"}};
const QJsonObject guest = {{"loginType", 0}, {"uid", 77}, {"nickName", "g77"}};

// The far end is a bare socket: each test says every word of the server itself, also those that none would say.
class SignInTest : public AppTest {
protected:
  SignInTest() {
    const QHostAddress address(0x7F000000 | quint32(QCoreApplication::applicationPid()) << 1 | 0x800000);
    Files::Write("servers.info", QString(R"({"list": [{"alias": "azure", "release": true, "ip": "%1"},
                                                      {"alias": "ali", "ip": "%2"}]})")
                                     .arg(address.toString(), QHostAddress(address.toIPv4Address() + 1).toString())
                                     .toUtf8());
    Device::Get().simulated->reachability = Reachability::ViaLocalNetwork;
    // A new connection replaces the old one, so after a reconnect the helpers speak to the latest.
    QObject::connect(&door, &QTcpServer::newConnection, [this] { link = door.nextPendingConnection(); });
    // The address is captured by value, because tests call this long after the constructor's local
    // is gone.
    Open = [=, this] { EXPECT_TRUE(door.listen(address, 9091)); };
    Open();
    pilot.Start(App::firstScene);
  }

  // Closing the door only stops new connections, so the accepted one is deleted as well. The
  // pointer is cleared along with it, as Request and some tests take null to mean that nobody is
  // connected.
  void Shut() {
    door.close();
    delete std::exchange(link, nullptr);
    pilot.Frame();
  }

  // The next request of that name; others are passed over.
  std::optional<QJsonObject> Request(const QString& name, double seconds = 30) {
    std::optional<QJsonObject> body;
    pilot.WaitFor(
        [&] {
          // A frame is its length in four bytes, highest first, and then the JSON: 300 bytes
          // follow 00 00 01 2C. The loop stops at the wanted request and leaves later frames for
          // the next call, but those passed over are gone, so requests must be asked for in the
          // order they are sent.
          while (!body && link && link->bytesAvailable() > 0) {
            const QJsonDocument frame = QJsonDocument::fromJson(link->read(qFromBigEndian<qint32>(link->read(4).constData())));
            if (frame["methodName"] == name + "_C2S") body = frame["paramObject"].toObject();
          }
          return body.has_value();
        },
        seconds);
    return body;
  }
  void Say(const QString& name, const QJsonObject& body) {
    link->write(Packet(name + "_S2C", body).Len4BData());
    pilot.Wait(0.05);
  }
  // If the request doesn't come within 30 seconds, value() throws and ends the test there, before
  // anything is said.
  QJsonObject Answer(const QString& name, const QJsonObject& body) {
    const QJsonObject request = Request(name).value();
    Say(name, body);
    return request;
  }

  void TypeAccount() { Play("until signIn ; wait 0.5 ; tap account ; type t@x.y ; tap password ; type secret ; tap signIn"); }
  void SignIn() {
    TypeAccount();
    Answer("login", ann);
    Play("until home ; wait 1");
  }
  QString TakeBox() {
    pilot.WaitUntil("messageBox");
    const QString message = MessageBox::OnScreen()->message;
    Play("wait 0.5 ; tap CONFIRM ; wait 0.5");
    return message;
  }

  QTcpServer door;
  // Belongs to the door, as Qt makes accepted sockets children of their server, unless Shut
  // deletes it earlier.
  QTcpSocket* link = nullptr;
  std::function<void()> Open;
};

}  // namespace

TEST_F(SignInTest, ThePasswordIsScrambledByTheDeploymentsKey) {
  // The result is hexadecimal and one byte longer than the UTF-8 text: none gives one byte, the
  // three of "abc" give four, and the two of "ä" give three.
  EXPECT_EQ(PrivateDataTool::Encode(""), "00");
  EXPECT_EQ(PrivateDataTool::Encode("abc"), "6F71635E");
  Files::Write("deployment.json", R"({"scramblerKey": "FFFFFFFFFFFFFFFFFFFFFFFFFFFFFFFF"})");
  EXPECT_EQ(PrivateDataTool::Encode("ä"), "C2A33B");
}

// The server says nothing here but the answer to the login, so neither result may depend on a
// further message.
TEST_F(SignInTest, TheConnectionEndsTheContentCheckAndASignInFillsTheStyleLists) {
  SignIn();
  EXPECT_TRUE(AssetBundleMGR::Inst()->isUpdateFinished);
  EXPECT_FALSE(UserMGR::Inst()->mainUser()->storeItems_Effect.empty());
}

TEST_F(SignInTest, AnAccountAcceptsTheTermsAndIsRememberedUntilItSignsOut) {
  TypeAccount();
  // Codes 100 and 101 both ask for consent. Accepting the terms alone sends "2", which the server
  // turns down with 101; accepting the privacy text too sends "3".
  const QJsonObject first = Answer("login", {{"rs", 100}});
  EXPECT_EQ(first.keys().join(' '),
            "PrivacyAndTerms agent apkType appVersion deviceInfo email loginType preLoginedIP "
            "preLoginedNickname privateData pwd");
  EXPECT_EQ(first["pwd"], PrivateDataTool::Encode("secret"));
  EXPECT_EQ(TimesLogged(first["pwd"].toString()) + TimesLogged("secret"), 0);
  Play("until consent ; tap readPrivacy ; until termsScreen ; key escape ; wait 1.1 ; tap acceptTerms ; tap agree");
  EXPECT_EQ(Answer("login", {{"rs", 101}})["PrivacyAndTerms"], "2");
  Play("expect-shown signingIn no ; wait 1.1 ; tap acceptPrivacy ; tap agree ; expect-shown signingIn yes");
  EXPECT_EQ(Answer("login", ann)["PrivacyAndTerms"], "3");
  Play("until home ; expect userName Ann ; expect serverName International ; expect-state server azure");

  Play("restart");
  // The logout has to be read first, since looking for the login would pass over it. The login
  // that follows carries the same scrambled password without any typing, which shows that it was
  // remembered.
  EXPECT_EQ(Request("logout").value()["uid"].toInteger(), 9007199254740993);
  EXPECT_EQ(Answer("login", ann)["pwd"], first["pwd"]);
  Play("until home ; wait 0.5 ; tap settings ; until appTab ; wait 0.5 ; tap appTab ; tap signOut ; wait 0.5 ; tap SUBMIT");
  Answer("logout", {});
  Play("until login ; wait 1 ; expect account \"\" ; expect password \"\" ; expect-shown messageBox no ; restart ; until login");
}

TEST_F(SignInTest, WithoutTheServerHeKeepsHisNameAndIsSignedInWhenItIsBack) {
  SignIn();
  Shut();
  Play("restart ; until home ; wait 0.5 ; expect-state user.name Ann ; expect serverName \"No connection\"");
  Play("tap scoreBoard ; until chooseGame ; wait 0.5 ; tap ZEROONE_501 ; tap next ; until playerSlots ; wait 0.5 ; tap partners");
  Play("tap partner0 ; tap next ; until throwOrder ; wait 0.5 ; tap start ; until touchBoard ; wait 4");
  Play("expect-state players.0.name Ann");
  Open();
  // The sign-in completes in the middle of a game and must not take him away from the board.
  Answer("login", ann);
  Play("wait 1 ; expect-shown touchBoard yes ; expect-state server azure");

  Shut();
  Open();
  // Code 1 in answer to a reconnect is passed over without a box. The logout that nobody asked for
  // is what tells him of the other device, and it sets the uid to 0.
  Answer("login", {{"rs", 1}});
  Play("wait 1 ; expect-shown messageBox no");
  Say("logout", {});
  EXPECT_EQ(TakeBox(), "This account have logged in from another device !");
  Play("expect-state user.uid 0 ; tap T20 ; key escape ; wait 0.5 ; tap EXITGAME ; wait 0.5");
  if (pilot.IsShown("SUBMIT")) Play("tap SUBMIT");
  Play("until login");
}

TEST_F(SignInTest, WithoutServerAndAccountTheLocalGuestComesAndNothingMoreIsTried) {
  Shut();
  Play("until home ; wait 0.5 ; expect-state standalone true ; expect-state user.uid -1");
  Open();
  Play("wait 30");
  // Shut has set the pointer to null, so a single attempt to connect in these 30 seconds would
  // show here.
  EXPECT_FALSE(link);
  Play("tap serverName ; tap reconnect ; until connecting ; until signIn ; expect-state standalone false");
  Play("wait 0.5 ; tap back ; until home ; expect-state standalone true ; expect-state user.uid -1");
}

TEST_F(SignInTest, ARefusalAtTheStartLeadsToTheLoginScreenButAServerInTroubleCostsNobodyHisName) {
  SignIn();
  // Each of these codes leads to the login screen with the address still filled in, and only 102
  // opens the consent as well.
  for (const int code : {2, 3, 102}) {
    Play("restart");
    Answer("login", {{"rs", code}});
    Play("until login ; wait 0.5 ; expect account t@x.y ; expect-state user.uid 0");
    EXPECT_EQ(pilot.IsShown("consent"), code == 102);
  }
  Play("key escape ; expect-shown consent no");

  // A server in trouble either answers with uid 0 or says nothing. In both cases he reaches home
  // under his old name, and the app sends another login, which the Answer below waits for.
  for (const bool answers : {true, false}) {
    Play("restart");
    EXPECT_TRUE(Request("login"));
    if (answers) Say("login", {{"loginType", 2}, {"uid", 0}});
    Play(
        "until home 12 ; wait 0.5 ; expect-state user.name Ann ; expect serverName \"Signing in…\" ; expect-shown messageBox no");
    Answer("login", ann);
    Play("wait 0.5 ; expect serverName International");
  }

  // Without the stored password there is nothing to sign in with, so no login goes out, though the
  // address is still shown.
  Keychain::Remove("AutoLoginPwd");
  Play("restart ; until login ; wait 0.5 ; expect account t@x.y");
  EXPECT_FALSE(Request("login", 5));
}

TEST_F(SignInTest, AGuestWhoWasChosenIsNotReplacedByAnAccount) {
  SignIn();
  Play("restart");
  Answer("login", {{"rs", 3}});
  Play("until signIn ; wait 1.1 ; tap signIn ; tap asGuest");
  // The two taps send two logins, first the account's and then the guest's. Both are answered, the
  // account's first, and only the guest's answer may count.
  EXPECT_EQ(Request("login").value()["loginType"], 2);
  const QJsonObject request = Request("login").value();
  EXPECT_TRUE(request["deviceToken"].isString() && request["preLoginedIP"].isNull() && !request.contains("email"));
  Say("login", ann);
  Say("login", guest);
  Play("until home ; expect-state user.name Guest");

  Shut();
  Open();
  // After a lost connection the app comes back as the guest too, and not as the account that was
  // used before him.
  EXPECT_EQ(Answer("login", guest)["loginType"], 0);
  Play("expect-state server azure ; expect-state user.uid 77");

  LastChoice::Inst()->last_vyd_play_gameTitle_index = GameFamilies::Party;
  Play("board Tern ; tap play ; until chooseGame ; wait 0.5 ; expect-shown ZEROONE_501 yes ; expect-shown messageBox no");
  EXPECT_EQ(pilot.Find("tab4")->opacity(), 1);
  EXPECT_LT(pilot.Find("tab5")->opacity(), 1);
  Play("tap tab5 ; wait 0.5 ; expect-shown PRACTICE_HALFIT no ; tap SUBMIT ; until login");
}

TEST_F(SignInTest, LateAnswersSignNobodyElseIn) {
  TypeAccount();
  for (int time = 0; time < 2; ++time) {
    EXPECT_TRUE(Request("login"));
    Play("wait 10.5 ; tap CONFIRM ; wait 0.5");
    Play(time ? "tap account ; key end ; key backspace ; type z ; tap signIn" : "tap signIn");
  }
  EXPECT_EQ(Request("login").value()["email"].toString(), "t@x.z");
  QJsonObject late = ann, ben = guest;
  late["email"] = "t@x.y";
  ben["loginType"] = 2;
  for (int time = 0; time < 2; ++time) Say("login", late);
  Play("wait 1 ; expect-state user.uid 0");
  Say("login", ben);
  Play("until home ; expect-state user.uid 77");
}

TEST_F(SignInTest, AGuestWithoutAnAnswerOrWithANoPlaysLocally) {
  Play("until signIn ; wait 0.5 ; tap asGuest ; until home 11 ; expect-state user.uid -1 ; expect-shown messageBox no");
  Play("restart ; until signIn ; wait 0.5 ; tap asGuest");
  Answer("login", {{"rs", 500}});
  Play("until home 5 ; expect-state user.uid -1 ; expect-shown messageBox no");
}

TEST_F(SignInTest, ALinkThatIsSilentForHalfAMinuteIsSoughtAnew) {
  SignIn();
  EXPECT_EQ(Request("keepAlive").value()["packetSpeed"], 360000);
  // The reply comes 0.23 seconds after the request and the next keepAlive reports about 25, so the
  // value counts hundredths of a second. The old date in the reply has no part in it.
  pilot.Wait(0.23);
  Say("keepAlive", {{"time", "1999/03/04 05:06:07:089"}});
  const double lastWord = Clock::Now();
  EXPECT_NEAR(Request("keepAlive").value()["packetSpeed"].toInt(), 25, 3);
  EXPECT_TRUE(Request("login", 60));
  // Between 30 and 44 seconds: half a minute of silence, then the time to connect again and send
  // the login.
  EXPECT_NEAR(Clock::Now() - lastWord, 37, 7);
}

TEST_F(SignInTest, ASwitchToADeadServerEndsOnTheOldOne) {
  // The server ali has an address without a listener. After 9 seconds the app is connected to
  // neither, and it returns to azure only after the box.
  Play(
      "until signIn ; wait 0.5 ; tap servers ; until serverList ; tap ali ; until switching ; wait 9 ; expect-state server \"\"");
  EXPECT_TRUE(TakeBox().startsWith("That server doesn’t answer"));
  Play("wait 3 ; expect-state server azure ; expect-shown serverList no ; expect-shown switching no");
}

TEST_F(SignInTest, AnOldVersionHoldsTheSignInBack) {
  SignIn();
  for (const char* member : {"Android", "Min_Android"}) {
    // Forgetting the old connection makes the wait below end with the new one. The version must be
    // sent before any login is answered, as it is what holds the login back.
    link = nullptr;
    Play("restart");
    ASSERT_TRUE(pilot.WaitFor([&] { return link; }));
    Say("getAppVersion", {{member, "99"}});
    EXPECT_FALSE(Request("login", 20));
    const bool mayGoOn = pilot.IsShown("CANCEL");
    Play(mayGoOn ? "tap CANCEL" : "tap CONFIRM ; until login ; wait 0.5");
    // With "Android" the notice can be cancelled and the login follows. With "Min_Android" there
    // is no way past it, and afterwards even the guest's button can't be tapped.
    EXPECT_EQ(Request("login", 5).has_value(), member == QString("Android"));
  }
  EXPECT_THROW(pilot.Tap("asGuest"), std::runtime_error);
}

TEST_F(SignInTest, HomeShowsEachNoticeOnceAndOffersToReconnect) {
  // The first notice stands at 4.5 seconds and is gone at 6.5, in line with its 5. Had the second
  // been queued behind it for 2 more, it would still show then, so it was dropped. A duration may
  // be a string or a number.
  SignIn();
  const QJsonArray notices = {QJsonObject{{"duration", "5"}, {"msg_en", "League night on Friday"}},
                              QJsonObject{{"duration", 2}, {"msg_en", "too short"}}};
  Answer("announcement", {{"list", notices}});
  Play("wait 4.5 ; expect notice \"League night on Friday\" ; wait 2 ; expect-shown notice no");

  Shut();
  Play("tap serverName ; tap playOffline ; expect-state standalone true ; expect serverName \"Offline play\"");
  Open();
  // Offline play was chosen, so the open door alone must not bring the connection back; only the
  // tap on reconnect does.
  Play("wait 15 ; expect-state server \"\" ; tap serverName ; tap reconnect ; wait 1.5 ; expect-shown disconnected no");
  EXPECT_TRUE(Request("login", 1));
}
