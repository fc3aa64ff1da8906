#include <QTcpServer>
#include <QTcpSocket>
#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Scenes.h"
#include "engine/media/Pictures.h"
#include "shell/GlobalData.h"
#include "shell/widgets/CustomizationToggleContriller.h"
#include "support/AppTest.h"

namespace {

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
    const QByteArray path = socket.readAll().split(' ').value(1).mid(1);
    asked << path;
    if (path == "slow") return;
    QImage picture(path.toInt(), 64, QImage::Format_RGB32);
    picture.fill(Qt::red);
    socket.write(picture.isNull() ? "HTTP/1.0 404 Not Found\r\n\r\n" : "HTTP/1.0 200 OK\r\n\r\n" + Pictures::EncodePng(picture));
    socket.disconnectFromHost();
  }

  QStringList asked;
};

class ShellWidgetsTest : public AppTest {
protected:
  ShellWidgetsTest() { StartResidents(); }
};

TEST_F(ShellWidgetsTest, TheProfileCardShowsAnAccountOrAGuest) {
  Load("Checks/ShellWidgets");
  EXPECT_EQ(pilot.Text("member/ID"), "ID : 00009876");
  EXPECT_EQ(pilot.Text("member/averages"), "PPD : 22.22   MPR : 0.00");
  Play("expect-shown member/add no ; expect-shown guest/add yes ; expect-shown guest/ID no");
}

TEST_F(ShellWidgetsTest, TheVersionLabelFollowsDeveloperMode) {
  Load("Checks/Dialogs");
  EXPECT_TRUE(pilot.Text("version").startsWith("V" + QCoreApplication::applicationVersion()));
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  EXPECT_TRUE(pilot.Text("version").endsWith("Developer On"));
}

TEST_F(ShellWidgetsTest, AStubOrAFailureLeavesTheOldPicture) {
  Load("Checks/ShellWidgets");
  QQuickItem* picture = pilot.Find("picture");
  const auto shownAfter = [&](const QString& name, QSize size) {
    QImage image(size, QImage::Format_RGB32);
    image.fill(Qt::red);
    Files::Write(name, size.isEmpty() ? "damaged" : Pictures::EncodePng(image));
    picture->setProperty("path", QUrl::fromLocalFile(Files::Path(name)));
    QMetaObject::invokeMethod(picture, "doLoad");
    pilot.Frame();
    return picture->property("source").toUrl().fileName();
  };
  EXPECT_EQ(shownAfter("first.png", {9, 9}), "first.png");
  EXPECT_EQ(shownAfter("stub.png", {8, 64}), "first.png");
  EXPECT_EQ(shownAfter("damaged.png", {}), "first.png");
  TakeError("damaged.png");
  EXPECT_EQ(shownAfter("second.png", {20, 20}), "second.png");
  EXPECT_FALSE(pilot.IsShown("loadingLight"));
}

TEST_F(ShellWidgetsTest, OfPicturesFromTheWebTheLastGoodOneIsShown) {
  Load("Checks/ShellWidgets");
  const RealTimeHold hold;
  PictureServer server;
  QQuickItem* picture = pilot.Find("picture");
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
  EXPECT_EQ(widthAfter("9"), 9);
  EXPECT_EQ(widthAfter("8"), 9);
  EXPECT_EQ(widthAfter("missing"), 9);
  TakeError("missing");
  EXPECT_EQ(widthAfter("20"), 20);
  EXPECT_EQ(server.asked.join(' '), "slow 9 8 missing 20");
}

TEST_F(ShellWidgetsTest, ATabThatWasAskedForOpensOnce) {
  GlobalData::Get().ToggleIndex = 2;
  for (const int tab : {2, 0})
    EXPECT_EQ(Scenes::FindScript<CustomizationToggleContriller>(Load("Checks/ShellWidgets"))->chosen.value(), tab);
}

}  // namespace
