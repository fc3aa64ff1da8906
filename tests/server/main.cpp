#include <QCommandLineParser>
#include <QDateTime>
#include <QDir>
#include <QRandomGenerator>
#include <QSaveFile>
#include <QStandardPaths>
#include <QTimer>
#include <cstdio>
#include "engine/Clock.h"
#include "server/ContentServer.h"
#include "server/GameServer.h"
#include "server/Outbox.h"
#include "server/Relay.h"
#include "server/Rooms.h"
#include "server/party/PartyServices.h"

using namespace Rig;

constexpr quint16 contentPort = 9081;
constexpr std::chrono::milliseconds partyTick(16);

static void Say(const QString& line) {
  std::puts(qUtf8Printable(line));
  std::fflush(stdout);
}

[[noreturn]] static void Fail(const QString& reason) {
  std::fprintf(stderr, "%s\n", qUtf8Printable(reason));
  std::exit(1);
}

static void ReadOptions(QCommandLineParser& options) {
  options.setApplicationDescription("A game server to try the app with. It trusts its network: keep it at home.");
  options.addHelpOption();
  options.addPositionalArgument("ADDRESS", "127.0.0.1, or this computer's address in the home network.", "[ADDRESS]");
  options.addOptions(
      {{"data", "Keeps accounts and results.", "FOLDER", QStandardPaths::writableLocation(QStandardPaths::AppDataLocation)},
       {"content", "Offers this folder for download.", "FOLDER"},
       {"key", "The apps' scramblerKey.", "HEX", UsualScramblerKey().toHex()}});
  options.process(*QCoreApplication::instance());
  if (options.positionalArguments().size() > 1) options.showHelp(1);
}

// Saves after every request that has changed something, so that the program can be ended in any way.
static void KeepRecords(GameServer& server, PartyServices& party, const QString& folder) {
  QFile file(folder + "/records");
  if (!QDir().mkpath(folder)) Fail("The folder " + folder + " can't be made.");
  if (file.exists() && !(file.open(QFile::ReadOnly) && server.records.Restore(file.readAll())))
    Fail(file.fileName() + " can't be read. Remove it to start anew.");
  party.onStored = [&server, name = file.fileName(), saved = QByteArray()]() mutable {
    const QByteArray stored = server.records.Stored();
    if (stored == saved) return;
    QSaveFile out(name);
    if (out.open(QFile::WriteOnly) && out.write(stored) == stored.size() && out.commit())
      saved = stored;
    else
      Say(name + " can't be written: " + out.errorString());
  };
  server.onHandled = [&party](const Phone&, const Message&) { party.onStored(); };
}

static void OfferAccounts(Records& records) {
  const QString password = "secret";
  for (const QString name : {"Ann", "Bob"}) {
    const QString email = name.toLower() + "@darts.test";
    const Account* account = records.FindByEmail(email);
    if (!account) account = &records.Add(email, password, name);
    Say("Account: " + email +
        (account->HasPassword(password) ? ", password " + password : ", with the password that you gave it"));
  }
}

int main(int argc, char** argv) {
  const QCoreApplication application(argc, argv);
  QCommandLineParser options;
  ReadOptions(options);
  const QString place = options.positionalArguments().value(0, "127.0.0.1");
  const QHostAddress address(place);
  if (address.isNull()) Fail(place + " is no address.");

  GameServer server;
  server.scramblerKey = QByteArray::fromHex(options.value("key").toLatin1());
  if (server.scramblerKey.size() != UsualScramblerKey().size()) Fail("The key has 32 hex digits.");
  PartyServices party(server.records);
  KeepRecords(server, party, options.value("data"));
  if (const QString error = server.Open("azure", address); !error.isEmpty()) Fail("Can't serve on " + place + ": " + error);

  // A game of an earlier run is stored under its room, or may still be reported.
  server.Kept<Rooms>().lastNumber = QDateTime::currentSecsSinceEpoch();
  server.Kept<Rooms>().tossCoin = [] { return QRandomGenerator::global()->bounded(2); };
  server.Kept<Outbox>().onSent = [](const Letter& letter) { Say("To " + letter.to + ": " + letter.text); };

  if (const QString error = party.Open(address); !error.isEmpty()) Fail("Can't serve the party engine: " + error);
  QTimer ticks;
  ticks.callOnTimeout([&] {
    Clock::FollowRealTime();
    party.Update();
    server.Update();
  });
  ticks.start(partyTick);

  Relay relay;
  if (const QString error = relay.Open(address); !error.isEmpty()) Fail("Can't relay live pictures: " + error);

  ContentServer content;
  if (const QString folder = options.value("content"); !folder.isEmpty()) {
    if (!QDir(folder).exists()) Fail("There is no folder " + folder + '.');
    if (!content.Serve(folder, address, contentPort)) Fail("Can't offer the content: " + content.Error());
    server.AnnounceContent(content.Url());
    Say("Content: " + folder + " at " + content.Url());
  }

  OfferAccounts(server.records);
  Say("For the party engine and its sign-in, put this into \"deployment.json\" in the app's data folder:");
  Say("  " + QJsonDocument(PartyServices::Settings(address)).toJson(QJsonDocument::Compact));
  Say("Serving. Start the app with: ./run --server " + place);
  return application.exec();
}
