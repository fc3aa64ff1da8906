/*
 * Runs the location service for a while, shows the result in gps, and then goes on to scan for
 * boards whether or not a position was found.
 */
#include "board/link/BluetoothController.h"
#include "engine/LocationService.h"

namespace {

constexpr int secondsToFindPosition = 20;
constexpr double secondsToShowPosition = 100;

QString PositionText() {
  const auto [latitude, longitude, timestamp] = LocationService::Get().LastReading();
  return QString("N:%1 E:%2 Time:%3").arg(latitude).arg(longitude).arg(timestamp, 0, 'f', 0);
}

}  // namespace

void BluetoothController::updateGps() {
  // An earlier run is stopped first, or it would later start a scan of its own.
  StopSteps("StartGPS");
  gps = PositionText();
  StartSteps("StartGPS", StartGPS());
}

void BluetoothController::StopGPS() { LocationService::Get().Stop(); }

Steps BluetoothController::StartGPS() {
  using State = LocationService::State;
  LocationService& location = LocationService::Get();
  location.Start();
  // Checks once a second and gives up after 20 waits; any state but Initializing ends the loop
  // early.
  for (int left = secondsToFindPosition; left > 0 && location.Status() == State::Initializing; --left) co_await Seconds{1};

  switch (location.Status()) {
    case State::SwitchedOff: gps = "isEnabledByUser value is:False Please turn on the GPS"; break;
    case State::Initializing: gps = "Init GPS service time out"; break;
    case State::Failed: gps = "Unable to determine device location"; break;
    case State::Running: gps = PositionText(); break;
  }
  // Only a position that was found is left on show before the scan; failures go on at once.
  if (location.Status() == State::Running) {
    qInfo("position read");  // never the position itself: the log can be sent away
    co_await Seconds{secondsToShowPosition};
  }
  ToScanPeripherals();
}
