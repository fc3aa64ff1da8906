/*
 * Checks how server replies reach their listeners and what the app makes of them: warnings by
 * code, the packet list, version demands and the stored server address. Replies are fed in through
 * OnRPCEvent, or as packet bytes through the game server's reader. The fixture notes in one list
 * which listener heard what, so order and receiver are checked together. Message boxes are read
 * and removed in one step, so each case starts without the box of the one before.
 */
#include <QCoreApplication>
#include "diagnostics/uncalled/AppOperations.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "net/QvNetworkController.h"
#include "net/messages/AccountRows.h"
#include "net/messages/ServiceController.h"
#include "net/messages/ServiceRows.h"
#include "net/messages/SessionRows.h"
#include "net/partners/PartnerRows.h"
#include "net/profile/ProfileRows.h"
#include "players/UserFile.h"
#include "support/AppTest.h"

namespace {
class NetEventTest : public AppTest {
protected:
  NetEventTest() { StartResidents(); }

  // A success is noted as the name with "ok" and the reply's n, a failure as the name with its
  // code. The handlers belong to the owner and stop hearing when it is destroyed.
  void Listen(QObject* owner, const QString& who) {
    NetEventBase::Of(row).Listen(
        owner, [=, this](const QJsonObject& reply) { heard << who + " ok" + NetEventBase::Text(reply["n"]); },
        [=, this](int code) { heard << who + ' ' + QString::number(code); });
  }
  // Gives title and message joined by a bar, or an empty text when no box is up.
  QString TakeBox() {
    const MessageBox::IRequest box = MessageBox::OnScreen();
    MessageBox::Remove(box);
    return box ? box->title + '|' + box->message : "";
  }

  const NetRow row{"forgot", {}, "forget", 1};
  QStringList heard;
};
}  // namespace

TEST_F(NetEventTest, TheNewestLivingHandlersGetTheNewestReply) {
  NetEventBase& event = NetEventBase::Of(row);
  // Nobody listens yet. Of the two replies the newer is kept and goes to the first listener, hence
  // "older ok2".
  event.OnRPCEvent({{"n", 1}});
  event.OnRPCEvent({{"n", 2}});
  QObject older;
  Listen(&older, "older");
  pilot.Frame();
  {
    QObject newer;
    Listen(&newer, "newer");
    // Zero is a success as number or as text, 7 and "101" are failure codes, and a text that is no
    // number becomes 500. While the newer listener lives, the older hears none of them.
    for (const QJsonValue rs : QJsonArray{0, "0", 7, "101", "odd"}) event.OnRPCEvent({{"rs", rs}});
  }
  FrameReader& reader = QvNetworkController::Inst()->gameServer.reader;
  // The newer listener is gone by now, so the older is served again. This reply takes the way of
  // real bytes and finds its row by the packet's name.
  reader.Add(Packet("forget_S2C", {{"n", 3}}).Len4BData());
  reader.HandOver();
  EXPECT_EQ(heard.join(','), "older ok2,newer ok,newer ok,newer 7,newer 101,newer 500,older ok3");
}

TEST_F(NetEventTest, EveryAttemptRestartsTheRepeatWindow) {
  QList<bool> left;
  // Each pause follows an attempt. The third comes 1.2 seconds after the first but 0.7 after the
  // second and is refused, so a refused attempt restarts the window too. After 1.3 seconds of rest
  // the fourth goes through.
  for (const double pause : {0.5, 0.7, 1.3, 0.0}) {
    left << NetEventBase::Of(row).SendC2S();
    pilot.Wait(pause);
  }
  EXPECT_EQ(left, QList({true, false, false, true}));
}

TEST_F(NetEventTest, ARowHasAWarningForEachCode) {
  // An empty text means that the code is passed over without a box. A code for which the row has
  // no words of its own gets the general sentence with the number in brackets.
  const std::tuple<const NetRow&, int, const char*> cases[] = {
      {Rows::keepAlive, 1, "That didn’t work|That didn’t work"},
      {Rows::keepAlive, 404, "That didn’t work| Try again in a moment (404)"},
      {Rows::login, 2, "Not signed in yet|The password doesn’t match. Enter it again."},
      {Rows::login, 3, ""},
      {Rows::announcement, 500, "Error|The server has a problem. Try again in a few minutes."},
      {Rows::announcement, 9, "Error| Try again in a moment (9)"},
      {Rows::removePartner, 7, "That didn’t work| Try again in a moment (7)"},
      {Rows::registered, 1,
       "Your account isn’t ready yet|This e-mail address has an account already. Sign in with it, or use a different one."},
      {Rows::registered, 7, "That didn’t work| Try again in a moment (7)"},
      {Rows::playerAward, 3, "Awards| That didn’t work (3)"},
      {row, 500, ""}};
  for (const auto& [message, code, box] : cases) {
    message.errors.Warn(code);
    EXPECT_EQ(TakeBox(), box);
  }
}

TEST_F(NetEventTest, TheListenerShowsTheLastThirtyPackets) {
  QvNetworkController& network = *QvNetworkController::Inst();
  network.isListenerShown = true;
  // One packet more than the list holds. The newest stands on top and takes the appended text, and
  // 0001 has dropped out at the bottom.
  for (int packet = 1; packet <= 31; ++packet) NetEventBase::Of(Rows::keepAlive).SendC2S();
  network.AppendLastListenPacketInfo("more");
  const QStringList lines = pilot.Text("packetListener").trimmed().split('\n');
  ASSERT_EQ(lines.size(), 30);
  EXPECT_TRUE(lines.first().startsWith("0031 ") && lines.first().trimmed().endsWith(" keepAlive_C2S more")) << lines.first();
  EXPECT_TRUE(lines.last().startsWith("0002 "));
}

TEST_F(NetEventTest, VersionsCompareByNumberOverTheServersParts) {
  // Only as many parts are compared as the server names: 1.6.0 satisfies 1.6, but 1.6 doesn't
  // satisfy 1.6.1. Parts compare as numbers, so 1.10 is above 1.9. A leading V is skipped, and an
  // empty demand is met by every version.
  const std::tuple<const char*, const char*, bool> cases[] = {{"1.6.0", "V1.5", true},  {"1.6.0", "1.6.2", false},
                                                              {"1.6.0", "1.6", true},   {"1.10", "1.9", true},
                                                              {"1.6", "1.6.1", false},  {"1.6", "1.6.0", true},
                                                              {"1.0", "1.beta", true}, {"0.1", "", true}};
  for (const auto& [own, asked, passes] : cases) EXPECT_EQ(ServiceController::checkVersion(own, asked), passes) << asked;
  EXPECT_TRUE(ServiceController::checkVersion(QCoreApplication::applicationVersion(), "1.6.2")) << "no server would let it in";
}

TEST_F(NetEventTest, EachEditionHasItsVersionsAndItsStore) {
  Files::Write("deployment.json", R"({"storePageIOS": "https://ios.test", "storePageAndroid": "https://android.test",
                                      "storePageChina": "https://china.test", "chineseProductWord": "cn"})");
  using enum DevicePlatform;
  // Each case names the reply's member that demands too new a version, the button to tap and the
  // page that should open. A demand for another platform or edition is ignored. The Min_ demands
  // leave just CONFIRM, the others a choice between SUBMIT and CANCEL.
  const struct {
    DevicePlatform platform;
    const char *product, *tooNew, *tap, *page;
  } cases[] = {{IOS, "darts", "Min_IOS", "CONFIRM", "https://ios.test"},
               {IOS, "darts", "Android", "", ""},
               {Android, "darts", "Android", "SUBMIT", "https://android.test"},
               {Android, "darts", "Android", "CANCEL", ""},
               {Android, "darts cn", "Android_QQ", "SUBMIT", "https://china.test"},
               {Desktop, "darts", "Min_Android", "CONFIRM", "https://android.test"},
               {Desktop, "darts", "Min_Android_QQ", "", ""},
               {Other, "darts", "Min_Android", "", ""}};
  for (const auto& [platform, product, tooNew, tap, page] : cases) {
    Device::Get().simulated->platform = platform;
    Device::Get().simulated->productName = product;
    NetEventBase::Of(Rows::getAppVersion).OnRPCEvent({{tooNew, "v99.0"}});
    if (*tap) Play(QString("wait 0.5 ; tap ") + tap);
    EXPECT_EQ(TakeBox(), "") << tooNew;
    // Takes the opened pages out for the next case. With none opened, value(0) gives an empty
    // address instead of reading past the end.
    EXPECT_EQ(std::exchange(Device::Get().openedUrls, {}).value(0).toString(), page);
    EXPECT_EQ(QvNetworkController::Inst()->isAppVersionOK.value(), !*page) << tooNew;
  }
}

TEST_F(NetEventTest, TheStoredAddressCountsOnlyWithItsPort) {
  ServerInfoMGR& info = QvNetworkController::Inst()->serverInfo;
  UserFile::setLastGameServerIP("10.0.0.1");
  info.SaveGameServerInfo("10.0.0.2", 7);
  EXPECT_EQ(Files::Read("servers.csv"), "GameServer,10.0.0.2,7\nLoginServer,127.0.0.1,8889\n");
  // Windows line ends, a line without fields and spaces around the values must all be coped with.
  // Of the two GameServer lines the later one counts.
  Files::Write("servers.csv", "GameServer,1.1.1.1,1\r\nother\r\nGameServer, 10.0.0.3 , 8 \r\n");
  info.LoadServerInfo();
  Uncalled::SaveLastGameServerInfo(info);
  Files::Remove("servers.csv");
  // The file is gone, so the address and port saved just before have to hold.
  info.LoadServerInfo();
  EXPECT_EQ(info.gameServerIP, "10.0.0.3");
  EXPECT_EQ(info.gameServerPort, 8);
}
