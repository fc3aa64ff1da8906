/*
 * Tests the game server's general behaviour: login codes and consent, one phone for each account,
 * stored records, prepared answers, message lengths and the status page, and also the content
 * server with its faults. RawPhone talks over a socket, while Web sends single HTTP requests.
 * Prepared answers and faults are used up in the order they were given, so the requests below them
 * must keep that order.
 */
#include <QTemporaryDir>
#include "server/ContentServer.h"
#include "server/tests/ServerTest.h"

using namespace Rig;

TEST_F(ServerTest, ReadsScrambledPasswordsAndAsksForConsent) {
  server.records.Add("t@x.y", "abc", "Ann").consent = 0;
  RawPhone phone;
  const auto login = [&](const QString& email, const QString& pwd, const QString& consent) {
    return phone.Code("login", {{"loginType", 2}, {"email", email}, {"pwd", pwd}, {"PrivacyAndTerms", consent}});
  };
  // "abc" sums to 294, so the key starts at its 15th byte.
  EXPECT_EQ(login("u@x.y", "6F71635E", "3"), 1);
  EXPECT_EQ(login("t@x.y", "abc", "3"), 2);
  // With the right password, consent decides: "0" gives 100, "2" gives 102 and "3" lets the phone
  // in. The account keeps that consent, so the last login passes even with "0".
  EXPECT_EQ(login("t@x.y", "6F71635E", "0"), 100);
  EXPECT_EQ(login("t@x.y", "6F71635E", "2"), 102);
  EXPECT_EQ(login("t@x.y", "6F71635E", "3"), 0);
  EXPECT_EQ(login("t@x.y", "6F71635E", "0"), 0);
}

TEST_F(ServerTest, ASignInOnEitherServerSignsOutTheFormerPhone) {
  RawPhone first, second(1);
  SignIn(first, "ann");
  SignIn(first, "ann");
  // Signing in again from the same phone must not sign that phone out.
  EXPECT_EQ(first.TakeNames(), QStringList());
  SignIn(second, "ann");
  EXPECT_EQ(first.TakeNames(), QStringList{"logout"});
  server.Close("azure");
  EXPECT_FALSE(server.PhoneOf(second.uid));
}

TEST_F(ServerTest, GuestsAndAccountsOutliveTheRun) {
  RawPhone phone;
  const QJsonObject guest = {{"loginType", 0}, {"deviceToken", "one"}};
  const QJsonValue uid = phone.Ask("login", guest)["uid"];
  SignIn(phone, "ann");
  const QByteArray stored = server.records.Stored();
  server.records = {};
  // Data that lacks its last three bytes must be refused, and the refusal must not hinder the full
  // restore after it.
  EXPECT_FALSE(server.records.Restore(stored.chopped(3)));
  ASSERT_TRUE(server.records.Restore(stored));
  EXPECT_EQ(phone.Ask("login", guest)["uid"], uid);
  EXPECT_EQ(phone.Ask("login", Credentials("ann@x.y"))["uid"], phone.uid);
  // A new guest gets a higher uid than Ann, so numbering goes on after a restore and gives no
  // number twice.
  EXPECT_GT(phone.Ask("login", {{"loginType", 0}, {"deviceToken", "two"}})["uid"].toInteger(), phone.uid);
}

TEST_F(ServerTest, PreparedAnswersCountOnceAndInOrder) {
  RawPhone phone;
  server.SetDelivery(Phone::Delivery::Cut);
  // One method gets three answers: code 500, silence, and the usual answer held back. Hence the
  // two sends bring nothing at first, and Release brings one message, not two.
  server.Answer("announcement", {{"rs", 500}});
  server.AnswerNever("announcement");
  server.AnswerLate("announcement");
  EXPECT_EQ(phone.Code("announcement"), 500);
  phone.Send("announcement");
  phone.Send("announcement");
  EXPECT_EQ(phone.TakeNames(), QStringList());
  server.Release();
  EXPECT_EQ(phone.TakeNames(), QStringList{"announcement"});
  EXPECT_EQ(server.TakeRequests().first().Line(), "announcement_C2S {}");
}

TEST_F(ServerTest, OnlyAnImpossibleLengthCostsTheConnection) {
  RawPhone phone;
  // The lengths are 0 and 2, the second followed by two bytes. Neither message may keep the next
  // request from being answered.
  phone.socket.write(QByteArray::fromHex("00000000 000000027B7B"));
  EXPECT_EQ(phone.Code("keepAlive"), 0);
  // Here the length is 0x00400001 and no body follows; the length alone makes the server close the
  // connection.
  phone.socket.write(QByteArray::fromHex("00400001"));
  EXPECT_TRUE(Eventually([&] { return phone.socket.state() == QAbstractSocket::UnconnectedState; }));
}

TEST_F(ServerTest, TheStatusTellsPlayersMaintenanceAndAddresses) {
  RawPhone phone;
  SignIn(phone, "ann");
  server.AnnounceMaintenance("azure", "Back at six");
  server.AnnounceAddress("ali", "127.0.0.9");
  const QByteArray answer = Web("POST /GameS/gs/test");
  const QJsonObject status = Parsed(answer.mid(answer.indexOf('{')));
  EXPECT_EQ(status["online"], 1);
  EXPECT_EQ(status["list"][0]["param_list"], "fix=azure");
  EXPECT_EQ(status["list"][0]["msg_de"], "[de] Back at six");
  EXPECT_EQ(status["list"][1]["param_list"], "changeIP=ali,127.0.0.9");
}

TEST_F(ServerTest, ContentComesWholeAfterEachFaultAndOnlyFromItsFolder) {
  const QTemporaryDir folder;
  QDir(folder.path()).mkpath("offered/Android");
  // The second file lies beside the offered folder, not in it, for the last check to reach for.
  for (const QString name : {"offered/Android/a #1.txt", "private.txt"})
    if (QFile file(folder.filePath(name)); file.open(QFile::WriteOnly)) file.write("12345678");
  ContentServer content;
  for (const QString fault : {"404", "html", "cut"}) content.Answer("a #1.txt", fault);
  ASSERT_TRUE(content.Serve(folder.filePath("offered"), GameServer::OwnAddress(0)));
  const auto get = [&](const QByteArray& path) { return Web("GET " + path, QUrl(content.Url()).port()); };
  // A plain hash sign would start a URL fragment and end the path there, so it is written as %23.
  const QByteArray path = "/Android/a%20%231.txt?p=1";
  EXPECT_TRUE(get(path).startsWith("HTTP/1.1 404"));
  EXPECT_TRUE(get(path).contains("text/html"));
  // The cut answer promises 8 bytes but brings 4, so a client can notice the loss.
  EXPECT_TRUE(get(path).endsWith("Content-Length: 8\r\n\r\n1234"));
  EXPECT_TRUE(get(path).endsWith("\r\n\r\n12345678"));
  // Requests are noted with the path decoded and the query removed, including those that met a
  // fault.
  EXPECT_EQ(content.TakeRequests(), QStringList(4, "Android/a #1.txt"));
  EXPECT_TRUE(get("/%2E%2E/private.txt").startsWith("HTTP/1.1 404"));
}
