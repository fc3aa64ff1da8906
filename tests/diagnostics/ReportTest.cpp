/*
 * Covers two ways of sending mail: the problem report, which the app hands to the phone's mail app
 * as a mailto address, and SmtpMail, which talks to a mail server itself. The report tests press a
 * button, take the opened address and decode its body into lines. The SMTP tests write
 * deployment.json, run one mail against a local server and compare the status with what the server
 * heard before and after encryption began.
 */
#include <gmock/gmock.h>
#include <QClipboard>
#include "board/link/BluetoothLog.h"
#include "diagnostics/report/SmtpMail.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "players/UserMGR.h"
#include "server/MailServer.h"
#include "support/AppTest.h"

class ReportTest : public AppTest {
protected:
  ReportTest() {
    StartApp();
    Play("deployment supportAddress help@darts.test ; until home ; board Tern ; tap settings ; until settingsScreen");
    Play("tap appTab ; tap reportProblem ; until ProblemSelectionPage ; wait 0.5");
  }
  // Takes what follows "&body=", undoes the percent encoding and splits at the CRLF that separates
  // lines in a mailto body.
  static QStringList Body(const QString& address) {
    return QUrl::fromPercentEncoding(address.section("&body=", 1).toLatin1()).split("\r\n");
  }
  const QString dashes = QString(79, '-');
};

TEST_F(ReportTest, TellsOfUserPhoneAndBoard) {
  // Each of these characters could spoil the address if left bare: & would start a new field, %41
  // would turn into A, and + is read as a space by some mail apps.
  UserMGR::Inst()->mainUser()->SetNickName("A+B & C=%41");
  const QString address = Play("tap OnSendBluetoothLowEnergyEmail ; until settingsScreen ; opened");
  EXPECT_TRUE(address.startsWith("mailto:help@darts.test?subject=Vyd%20problem%20-%20Bluetooth%20or%20board&body="));
  EXPECT_FALSE(address.contains('+'));
  const QStringList body = Body(address);
  EXPECT_EQ(body.mid(0, 4), QStringList({"Bluetooth or board", dashes, "UID: -1", "Nick Name: A+B & C=%41"}));
  EXPECT_THAT(body, testing::IsSupersetOf({"Device Model: Simulated phone", "Max Texture Size: n/a", "Network : Not Reachable",
                                           "Bluetooth Low Energy UUID: 00:11:22:33:44:55",
                                           "Bluetooth Low Energy RSSI: rssi:-60 distance:2.51188643150958m"}));
  // These two figures differ from machine to machine, so their form is checked; the anchored
  // pattern must match exactly two lines.
  EXPECT_EQ(body.filter(QRegularExpression(R"(^(All memory      : [1-9]\d* MB|Memory usage    : \d+\.\d %)$)")).size(), 2);
  // Taking the address also clears it, which shows that the report was opened once.
  EXPECT_EQ(Play("opened"), "");
}

TEST_F(ReportTest, TheAddressOfAnotherIdentityGoesWithoutItsPassword) {
  Play("deployment facebookMailDomain facebook.test");
  UserMGR::Inst()->mainUser()->email = "id4711@facebook.test";
  EXPECT_THAT(Body(Play("tap OnSendGeneralEmail ; opened")), testing::Contains("Email: ***@facebook.test"));
}

TEST_F(ReportTest, AFullLogLosesItsOldestLines) {
  // The last character lies outside ASCII and takes nine characters once encoded, so the limit
  // must hold for the encoded address, not for the plain text.
  const auto line = [](int number) { return QString("%1 : : : : : : : : : : : : 镖").arg(number); };
  for (int number = 0; number < 3000; ++number) BluetoothLog::Add(line(number));
  const QString address = Play("tap OnSendGeneralEmail ; opened");
  EXPECT_THAT(address.size(), testing::AllOf(testing::Lt(100'000), testing::Gt(99'800)));
  const QStringList body = Body(address);
  EXPECT_EQ(body.mid(0, 7), QStringList({"What happened...", "", "", "", "", "", dashes}));
  // The body ends with the last log line, a row of dashes and an empty string. Searching back from
  // the third last entry passes over that closing row and finds the one before the log.
  const QStringList log = body.mid(body.lastIndexOf(dashes, -3) + 1);
  // The list holds the kept lines and two entries more. With 1000 lines kept its size is 1002, and
  // the first must be number 3002 - 1002 = 2000.
  EXPECT_EQ(log.first(), line(3002 - log.size()));
  EXPECT_EQ(log.last(3), QStringList({line(2999), dashes, ""}));
}

TEST_F(ReportTest, WithoutAMailAppItGoesToTheClipboard) {
  const auto phone = std::exchange(Device::Get().simulated, {});  // the platform without a screen opens nothing
  Play("tap OnSendGeneralEmail");
  // The simulated phone returns before the message box is looked at, so the remaining steps run on
  // the usual device.
  Device::Get().simulated = phone;
  EXPECT_TRUE(Play("text messageBox/text").contains("help@darts.test"));
  EXPECT_TRUE(QGuiApplication::clipboard()->text().contains("Nick Name: Player 1"));
  Play("tap CONFIRM ; wait 1 ; expect-shown ProblemSelectionPage yes");
}

class SmtpTest : public AppTest {
protected:
  // Runs one mail from start to end and returns its final status. Entries in changes replace the
  // default settings by name, so a test states just what differs. The certificate authorities are
  // set in the process-wide TLS default, anew on each call, so one call's choice does not carry
  // over to the next.
  QString Send(const Rig::MailServer& server, bool isTrusted, const QJsonObject& changes = {}) {
    QSslConfiguration tls = QSslConfiguration::defaultConfiguration();
    // Without any authority in the list the server's own certificate cannot be verified.
    tls.setCaCertificates(isTrusted ? QList{server.Certificate()} : QList<QSslCertificate>());
    QSslConfiguration::setDefaultConfiguration(tls);
    // The body holds a line with a lone dot, which ends a message in SMTP if it is sent bare.
    QJsonObject settings = {{"smtpHost", "127.0.0.1"},        {"smtpPort", server.serverPort()},
                            {"smtpAccount", "ann"},           {"smtpPassword", "s3cret"},
                            {"smtpFrom", "ann@a.test"},       {"smtpFromName", "Änn"},
                            {"smtpTo", "b@b.test, c@c.test"}, {"smtpCc", "d@d.test"},
                            {"smtpBcc", "hidden@e.test"},     {"smtpSubject", "镖盘"},
                            {"smtpBody", "one\n.\ntwo"},      {"smtpAttachment", "log.txt"}};
    for (const QString& name : changes.keys()) settings[name] = changes[name];
    Files::Write("deployment.json", QJsonDocument(settings).toJson());
    Files::Write("log.txt", "attached");
    SmtpMail mail;
    mail.EmailAction();
    pilot.WaitFor([&] { return mail.Status() != "Sending"; }, 300);
    return mail.Status();
  }
};

TEST_F(SmtpTest, AMailArrivesOverTls) {
  StartResidents();
  Rig::MailServer server;
  ASSERT_EQ(Send(server, true), "The mail is sent");
  // Before encryption nothing but the greeting and the request for TLS may be heard; account,
  // addresses and text come after it.
  EXPECT_EQ(server.heardInClear.join('|'), "EHLO localhost|STARTTLS");
  // The first line heard inside TLS is skipped. All four recipients are named to the server,
  // including the blind copy, which must not appear in the mail itself, as checked below.
  EXPECT_EQ(server.heardInSecret.mid(1, 6).join('|'),
            "AUTH PLAIN AGFubgBzM2NyZXQ=|MAIL FROM:<ann@a.test>|RCPT TO:<b@b.test>|RCPT TO:<c@c.test>|RCPT TO:<d@d.test>|"
            "RCPT TO:<hidden@e.test>");
  for (const char* part : {"From: =?UTF-8?B?w4Rubg==?= <ann@a.test>\r\n", "To: <b@b.test>, <c@c.test>\r\n", "Cc: <d@d.test>\r\n",
                           "Subject: =?UTF-8?B?6ZWW55uY?=\r\n", "X-Priority: 1", "b25lCi4KdHdv", "log.txt", "YXR0YWNoZWQ="})
    EXPECT_TRUE(server.mail.contains(part)) << part;
  EXPECT_FALSE(server.mail.contains("hidden"));

  // A server offering just LOGIN gets account and password as two separate lines instead of one.
  server.signIn = "LOGIN";
  EXPECT_EQ(Send(server, true), "The mail is sent");
  EXPECT_TRUE(server.heardInSecret.join('|').contains("AUTH LOGIN|YW5u|czNjcmV0|MAIL"));
}

TEST_F(SmtpTest, NothingGoesOutUnlessAllIsSound) {
  StartResidents();
  // Each case spoils one thing and leaves the other members at their defaults, so the expected
  // words in why can come from that one cause.
  const struct {
    const char* why;
    bool isTrusted = true;
    const char* certified = "127.0.0.1";
    QMap<QByteArray, QByteArray> answers;
    QJsonObject settings;
  } cases[] = {{.why = "self-signed", .isTrusted = false},
               {.why = "did not match", .certified = "127.0.0.2"},
               {.why = "answers 502", .answers = {{"STARTTLS", "502 no"}}},
               {.why = "in the clear", .answers = {{"STARTTLS", "220 go on\r\n250 AUTH PLAIN"}}},
               {.why = "line break", .settings = {{"smtpSubject", "a\r\nBcc: x@y.test"}}},
               {.why = "no address", .settings = {{"smtpTo", "b@b.test> NOTIFY=NEVER"}}},
               {.why = "can't be read", .settings = {{"smtpAttachment", "gone.txt"}}},
               {.why = "must be set", .settings = {{"smtpHost", ""}}}};
  for (const auto& [why, isTrusted, certified, answers, settings] : cases) {
    Rig::MailServer server(certified);
    server.otherAnswers = answers;
    EXPECT_THAT(Send(server, isTrusted, settings).toStdString(), testing::HasSubstr(why));
    // Whatever the cause, the attempt must end before anything is sent under TLS and before any
    // sign-in in the clear.
    EXPECT_TRUE(server.heardInSecret.isEmpty() && !server.heardInClear.join().contains("AUTH")) << why;
  }
}

TEST_F(SmtpTest, ARefusalIsToldWithoutThePassword) {
  StartResidents();
  Rig::MailServer server;
  // The server repeats the password in its refusal, so the status carries just the code, and the
  // reply's text must stay out of the log too.
  server.otherAnswers = {{"AUTH", "535 s3cret is wrong"}};
  EXPECT_EQ(Send(server, true), "No mail is sent: the server answers 535");
  EXPECT_EQ(TimesLogged("s3cret"), 0);
}
