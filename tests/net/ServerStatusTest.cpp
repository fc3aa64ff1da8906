/*
 * Feeds ServerStatus hand-made answers and checks which server it picks, whom it believes and what
 * the selector shows. The fixture writes the server list before the residents start, then the
 * tests call OnResponse on single entries with a speed and a body. Selection, maintenance marks
 * and addresses are shared state that builds up inside a test, so the order of the calls matters.
 */
#include <QJsonDocument>
#include "engine/Files.h"
#include "net/servers/ServerStatus.h"
#include "players/UserFile.h"
#include "shell/LocalizationHelper.h"
#include "support/AppTest.h"

namespace {
// Without a network nothing is probed: the tests hand the answers in.
class ServerStatusTest : public AppTest {
protected:
  ServerStatusTest() {
    Files::Write("servers.info", R"({"list": [{"alias": "ali", "ip": "9.9.9.9"}, {"alias": "ali", "ip": "10.0.0.1", "release": "True"},
      {"alias": "azure", "ip": "10.0.0.2", "release": true}, {"alias": "test", "ip": "10.0.0.3"}, {"alias": "other"}, 7]})");
    StartResidents();
  }

  static ServerStatus& Status() { return *ServerStatus::Inst(); }
  static EntryStatus& Entry(int index) { return Status().lsServers[index]; }
  // Plays an answer in 50 from the given server. The empty object ahead of the notice checks that
  // an entry without keys is passed over, and the player count comes as text.
  static void Announce(int from, const QString& items, int rs = 0) {
    const QJsonObject notice = {{"param_list", items}, {"msg_en", "Back soon"}, {"msg_de", "Bald zurück"}};
    Status().OnResponse(Entry(from), 50, QJsonDocument({{"rs", rs}, {"online", "12"}, {"list", QJsonArray{{}, notice}}}).toJson());
  }
};
}  // namespace

TEST_F(ServerStatusTest, TheFastestReleaseServerThatIsNotUnderMaintenanceIsChosen) {
  EXPECT_EQ(Status().getCanConectReleaseServer(), "10.0.0.1");
  // The fastest answer comes from "test", which is no release server and so is not picked.
  Status().OnResponse(Entry(2), 1, "");
  Status().OnResponse(Entry(1), 900, "no JSON");
  EXPECT_EQ(Status().getCanConectReleaseServer(), "10.0.0.2") << "a silent server ranks last";
  // Both release servers now stand at 900, and the tie goes to the one listed first.
  Status().OnResponse(Entry(0), 900, "");
  EXPECT_EQ(Status().getCanConectReleaseServer(), "10.0.0.1");
  Announce(0, "fix=ali");
  EXPECT_EQ(Status().getCanConectReleaseServer(), "10.0.0.2");
  // The earlier mark on ali stays when a new notice names only azure, so no release server is left
  // and the result is empty. The unknown name changes nothing.
  Announce(0, "fix=azure;fix=nobody");
  EXPECT_EQ(Status().getCanConectReleaseServer(), "");
}

TEST_F(ServerStatusTest, OnlyAReleaseServerAnnouncesAndOnlyLiteralAddresses) {
  UserFile::setLastGameServerIP("10.0.0.1");
  // Three announcements without effect: one from a server that is no release server, one with an
  // rs other than 0, and one whose new addresses are a host name, nothing, or only two numbers of
  // four.
  Announce(2, "fix=azure;changeIP=ali,10.6.6.6");
  Announce(0, "fix=azure;changeIP=ali,10.6.6.6", 1);
  Announce(0, "changeIP=ali,evil.example;changeIP=ali;changeIP=ali,10.6");
  EXPECT_FALSE(Entry(1).isMaintain());
  EXPECT_EQ(Status().getIP("ali"), "10.0.0.1");
  // The player count is taken even from a server whose notices are ignored.
  EXPECT_EQ(Entry(2).OnlinePlayerCount, 12);

  // The saved last server was ali's old address, so it has to move along with ali to 10.0.0.9.
  Announce(0, "fix=azure;changeIP=ali,10.0.0.9");
  EXPECT_EQ(Status().getIP("ali"), "10.0.0.9");
  EXPECT_EQ(UserFile::getLastGameServerIP(), "10.0.0.9");
  EXPECT_EQ(Entry(1).maintain_annoucement(), " [ International ] : Back soon");
  LocalizationHelper::SetLanguage(LocalizationHelper::German);
  UserFile::SaveLanguageSetting();
  EXPECT_TRUE(Entry(1).maintain_annoucement().endsWith("Bald zurück"));
}

TEST_F(ServerStatusTest, SpeedsHaveTheirBars) {
  // The values sit on the edges: 59 still has five bars and 60 has four, while 0 and 1000 both
  // count as no answer.
  const std::tuple<int, int, const char*> cases[] = {{0, 0, "No answer"}, {59, 5, "Fast"},  {60, 4, "Fast"},        {100, 3, "Good"},
                                                     {200, 2, "Slow"},    {999, 1, "Slow"}, {1000, 0, "No answer"}};
  for (const auto& [speed, bars, quality] : cases) {
    Entry(0).iTestSpeed = speed;
    EXPECT_EQ(Entry(0).Bars(), bars) << speed;
    EXPECT_EQ(Entry(0).Quality(), quality);
  }
}

TEST_F(ServerStatusTest, TheCodeUnlocksFourMoreRowsAndAnEmptyOneNothing) {
  Status().DoShowServerSelector(false);
  // No unlock code is set yet, so these taps must reveal nothing.
  Play("wait 0.1 ; tap unlock1 ; tap unlock2 ; expect-shown azure yes ; expect-shown dev3 no");
  Files::Write("deployment.json", R"({"unlockCode": "112434"})");
  // The extra tap on 1 at the start does no harm, because the last six taps are what counts: the
  // sixth tap here does not complete the code, the seventh does.
  Play("tap unlock1 ; tap unlock1 ; tap unlock1 ; tap unlock2 ; tap unlock4 ; tap unlock3 ; expect-shown test no");
  Play("tap unlock4 ; expect-shown test yes");
  EXPECT_EQ(Status().rows.value().size(), 6);
}
