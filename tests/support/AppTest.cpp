/*
 * Gives a test its own data folder and fixed settings, and fails it for errors that the app logs
 * and the test doesn't take. Phone keeps what must outlast a Restart: the folder, errors, sounds
 * and the way of starting. The outer data folder comes back at the end.
 */
#include "support/AppTest.h"
#include <QRegularExpression>
#include <QTemporaryDir>
#include "engine/App.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/Random.h"
#include "engine/Scenes.h"
#include "engine/media/Speaker.h"
#include "pilot/ErrorLog.h"

constexpr double secondsAtRest = 10;

struct AppTest::Phone : QObject {
  // Read as Phone is made, before the constructor puts the temporary folder in its place.
  const QString outerData = Files::DataFolder();
  QTemporaryDir data;
  QStringList errors;
  QStringList sounds;
  void (AppTest::*start)() = nullptr;
};

AppTest::AppTest() : phone(std::make_unique<Phone>()) {
  App::Get().Close();  // what a test without this fixture has left
  Files::SetDataFolder(phone->data.path());
  Random::Seed(1);
  Device::Get().simulated.emplace();
  Device::Get().openedUrls.clear();
  Device::Get().SetSafeAreas({});
  Device::KeepAwake(false);
  pilot.Resize(Pilot::usualSize);
  ErrorLog::Clear();
  QObject::connect(&Speaker::Get(), &Speaker::Played, phone.get(), [this](const QString& clip, double volume) {
    if (volume > 0) phone->sounds << clip;
  });
}

AppTest::~AppTest() {
  // Closed first, so that errors logged on the way out still count.
  pilot.Close();
  Files::SetDataFolder(phone->outerData);
  for (const QString& error : phone->errors + ErrorLog::TakeErrors()) ADD_FAILURE() << "The app has logged an error: " << error;
}

void AppTest::StartApp() {
  phone->start = &AppTest::StartApp;
  pilot.Start(App::firstScene);
  QStringList scenes;
  // Starts anew with each change of the loaded scenes, and ends once ten seconds pass without one.
  do scenes = Scenes::Get().Loaded();
  while (pilot.WaitFor([&] { return Scenes::Get().Loaded() != scenes; }, secondsAtRest));
}

void AppTest::StartResidents() {
  phone->start = &AppTest::StartResidents;
  pilot.Start(Pilot::residentScene);
}

void AppTest::Restart() {
  pilot.Close();
  // Without an earlier start it just quits.
  if (phone->start) (this->*phone->start)();
}

QQuickItem* AppTest::Load(const QString& scene) {
  QQuickItem* item = Scenes::Get().LoadNow(scene);
  if (!item) Pilot::Fail("the scene " + scene + " can't be loaded");
  pilot.Frame();
  return item;
}

QString AppTest::Play(const QString& lines) {
  static const QRegularExpression divider("\n| ; ");
  QString printed;
  for (const QString& line : lines.split(divider)) {
    try {
      printed += pilot.Do(line);
    } catch (const std::exception& failure) {
      Pilot::Fail(line.trimmed() + ": " + failure.what());
    }
  }
  printed.chop(1);
  return printed;
}

// Errors that don't match stay in the phone's list and still fail the test at its end.
bool AppTest::TakeError(const QString& part) {
  phone->errors += ErrorLog::TakeErrors();
  return phone->errors.removeIf([&](const QString& error) { return error.contains(part); }) > 0;
}

int AppTest::TimesLogged(const QString& part) const { return ErrorLog::Lines().filter(part).size(); }

QStringList AppTest::TakeSounds() { return std::exchange(phone->sounds, {}); }
