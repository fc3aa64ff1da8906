#pragma once
#include <gtest/gtest.h>
#include <QJsonArray>
#include <QJsonObject>
#include <memory>
#include "pilot/Pilot.h"
#include "support/Printers.h"

// A phone of its own for each test: an empty data folder, the same chance, 1920x1080, English, no network. Change it before
// the start through Files, Preferences and Device::Get().simulated. The test fails when the app logs an error (qCritical or
// a warning of QML) that it doesn't take. VERBOSE=1 in the environment prints the app's whole log.
class AppTest : public testing::Test {
protected:
  AppTest();
  ~AppTest() override;

  void StartApp();                         // as a user does, until the scenes have come to rest
  void StartResidents();                   // the resident scene alone: what most tests want
  void Restart();                          // quits, and starts in the same way on the same data
  QQuickItem* Load(const QString& scene);  // one more beside what is there, such as "Checks/Life", with its first frame

  // Does the pilot's lines, divided by line ends or " ; ", and gives what they print, without the last line end.
  // A line that fails ends the test.
  QString Play(const QString& lines);
  QJsonObject State() const { return pilot.State(); }

  bool TakeError(const QString& part);         // whether errors with this in them were logged; they no longer fail the test
  int TimesLogged(const QString& part) const;  // at any level
  QStringList TakeSounds();                    // the clips that have started, not muted, since the last call

  Pilot& pilot = Pilot::Get();

private:
  struct Phone;
  std::unique_ptr<Phone> phone;
};
