/*
 * Tries the shell's small helpers in one scene made for them: delayed starts, redirects,
 * animations, tabs, the Wi-Fi button and pictures from the web. The fixture starts the residents
 * and loads the scene, The fetches a script from it, and the pilot moves time and taps items. The
 * picture test talks to a small HTTP server in the same process.
 */
#include <QCursor>
#include <QTcpServer>
#include <QTcpSocket>
#include "diagnostics/uncalled/DestroyObjs.h"
#include "diagnostics/uncalled/DontRemoveObjects.h"
#include "diagnostics/uncalled/Messager.h"
#include "diagnostics/uncalled/OriginalPanelColor.h"
#include "diagnostics/uncalled/RotateUI.h"
#include "engine/Clock.h"
#include "engine/media/Pictures.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "shell/ShellServices.h"
#include "shell/widgets/AndroidWIFI.h"
#include "shell/widgets/CustomizationToggleContriller.h"
#include "support/AppTest.h"

namespace {

constexpr auto scene = "Checks/ShellHelpers";

// Answers "/20" with a picture of that width, "/missing" with 404, and "/slow" never.
struct PictureServer : QTcpServer {
  PictureServer() {
    listen(QHostAddress::LocalHost);
    connect(this, &QTcpServer::newConnection, [this] {
      QTcpSocket* socket = nextPendingConnection();
      connect(socket, &QTcpSocket::readyRead, [=, this] { Answer(*socket); });
    });
  }

  void Answer(QTcpSocket& socket) {
    // The second word of the request line without its slash, so "GET /20 HTTP/1.1" gives "20".
    const QByteArray path = socket.readAll().split(' ').value(1).mid(1);
    asked << path;
    // The socket stays open without a reply, which keeps the request pending.
    if (path == "slow") return;
    // A path that is no number gives width 0 and so a null picture, which is what leads to the 404
    // below.
    QImage picture(path.toInt(), 64, QImage::Format_RGB32);
    picture.fill(Qt::red);
    socket.write(picture.isNull() ? "HTTP/1.0 404 Not Found\r\n\r\n" : "HTTP/1.0 200 OK\r\n\r\n" + Pictures::EncodePng(picture));
    socket.disconnectFromHost();
  }

  QStringList asked;
};

class ShellHelpersTest : public AppTest {
protected:
  ShellHelpersTest() {
    StartResidents();
    Load(scene);
  }
  template <class T>
  T& The() {
    // Looks the scene up on each call, so it also finds the script after the scene has been loaded
    // again.
    return *Scenes::FindScript<T>(Scenes::Get().Find(scene));
  }
};

TEST_F(ShellHelpersTest, TheDelayedEntryStartsTheAppAfterFiveSeconds) {
  pilot.Find("entry")->setVisible(true);
  // 4.9 and then 0.2 seconds bracket the five-second delay from both sides.
  pilot.Wait(4.9);
  EXPECT_TRUE(Scenes::Get().Find(scene));
  pilot.Wait(0.2);
  EXPECT_EQ(Scenes::Get().Loaded(), QStringList({SceneNames::System, SceneNames::Start2}));
  Play("until play");
}

TEST_F(ShellHelpersTest, TheRedirectLeavesTheSceneAndOnlyWhatIsKeptStays) {
  pilot.Find("redirect")->setVisible(true);
  Play("until play");
  EXPECT_FALSE(pilot.Find("panel"));
  EXPECT_TRUE(pilot.Find("keeper"));
  EXPECT_TRUE(pilot.Find("companion"));
}

TEST_F(ShellHelpersTest, AFlameFlickersBelowItsOwnBrightness) {
  QQuickItem* flame = pilot.Find("flame");
  flame->setVisible(true);
  QList<double> seen;
  // A hundred frames are enough to come near both ends of the flicker, but not to hit them
  // exactly, hence the tolerance.
  for (int frame = 0; frame < 100; ++frame) {
    pilot.Frame();
    seen << flame->opacity();
  }
  EXPECT_NEAR(std::ranges::min(seen), 0.35, 0.05);
  EXPECT_NEAR(std::ranges::max(seen), 0.75, 0.05);
}

TEST_F(ShellHelpersTest, APanelIsTurnedGetsItsColourBackAndIsDestroyed) {
  QQuickItem* panel = pilot.Find("panel");
  // A turn shows only in a later frame, and of two calls before it the last one counts. The angle
  // goes in with its sign reversed and adds up: 90 and then 10 give -100, where a counted 45 would
  // have made it -145.
  The<RotateUI>().DoRotate(45);
  The<RotateUI>().DoRotate(90);
  EXPECT_EQ(panel->rotation(), 0);
  pilot.Wait(0.1);
  The<RotateUI>().DoRotate(10);
  pilot.Frame();
  EXPECT_EQ(panel->rotation(), -100);

  panel->setProperty("color", QColor("red"));
  The<OriginalPanelColor>().ReturnColor();
  EXPECT_EQ(panel->property("color"), QColor("teal"));

  The<DestroyObjs>().Destroyobj();
  EXPECT_FALSE(pilot.Find("panel"));
}

TEST_F(ShellHelpersTest, AnAnimationStartsLateAndHidesItsItemAfterItsLoops) {
  pilot.Wait(4.8);
  EXPECT_TRUE(pilot.Find("blinker")->isVisible());
  pilot.Wait(0.4);
  EXPECT_FALSE(pilot.Find("blinker")->isVisible());
}

TEST_F(ShellHelpersTest, ATabThatWasAskedForOpensOnce) {
  // The request is used up by the first load, so the second one opens tab 0 again.
  GlobalData::Get().ToggleIndex = 2;
  for (const int tab : {2, 0}) {
    Load(scene);
    EXPECT_EQ(The<CustomizationToggleContriller>().chosen.value(), tab);
  }
}

TEST_F(ShellHelpersTest, TheWifiButtonAsksThePhone) {
  struct : ShellPhone {
    void OpenWifiSettings() override { ++opened; }
    int opened = 0;
  } phone;
  // Declared after phone, so it is destroyed first, while the phone it provides still exists.
  QObject owner;
  Service<ShellPhone>::Provide(&owner, &phone);
  The<AndroidWIFI>().OpenWIFISystem();
  EXPECT_EQ(phone.opened, 1);
}

TEST_F(ShellHelpersTest, TheDisconnectedBoxAnswersUnderAHiddenPointer) {
  EXPECT_EQ(pilot.Find("lock")->cursor().shape(), Qt::BlankCursor);
  for (const auto& [label, id] : {std::pair{"title", 593}, {"text", 594}, {"reconnect", 638}, {"playOffline", 595}})
    EXPECT_EQ(pilot.Text(QString("disconnected/") + label), LocalizationHelper::Text(id));
  for (const QString answer : {"reconnect", "playOffline"}) {
    pilot.Tap(answer);
    EXPECT_EQ(pilot.Find("disconnected")->property("answer"), answer);
  }
}

TEST_F(ShellHelpersTest, OfPicturesFromTheWebTheLastGoodOneIsShown) {
  const RealTimeHold hold;
  PictureServer server;
  QQuickItem* picture = pilot.Find("picture");
  // Returns once the server has seen the request, not when the picture is there, so the slow one
  // can be asked for too.
  const auto ask = [&](const QString& path) {
    picture->setProperty("path", QString("http://127.0.0.1:%1/%2").arg(server.serverPort()).arg(path));
    QMetaObject::invokeMethod(picture, "doLoad");
    EXPECT_TRUE(pilot.WaitFor([&] { return server.asked.contains(path); }));
  };
  const auto widthAfter = [&](const QString& path) {
    ask(path);
    EXPECT_TRUE(pilot.WaitFor([&] { return !pilot.Find("loadingLight")->isVisible(); }));
    return picture->implicitWidth();
  };

  ask("slow");
  EXPECT_TRUE(pilot.Find("loadingLight")->isVisible());
  // A later request isn't held up by the slow one. A picture 8 wide is turned down and the one 9
  // wide stays, as it does after the 404.
  EXPECT_EQ(widthAfter("9"), 9);
  EXPECT_EQ(widthAfter("8"), 9);
  EXPECT_EQ(widthAfter("missing"), 9);
  TakeError("missing");
  EXPECT_EQ(widthAfter("20"), 20);
  // Each path was asked for just once, so a failure isn't tried again.
  EXPECT_EQ(server.asked.join(' '), "slow 9 8 missing 20");
}

TEST(MessagerTest, ThereIsOneHolderAndItBeginsEmpty) {
  using Messager::MessagerMGR;
  EXPECT_TRUE(MessagerMGR::Inst().messages.isEmpty() && MessagerMGR::Inst().systemMessages.isEmpty());
  MessagerMGR::Inst().messages << Messager::Message{.title = "Hello"};
  // Taking the message out leaves the shared holder empty again.
  EXPECT_EQ(MessagerMGR::Inst().messages.takeFirst().title, "Hello");
}

}  // namespace
