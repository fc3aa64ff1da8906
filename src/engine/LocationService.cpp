#include "engine/LocationService.h"
#include <QCoreApplication>
#include <QGeoPositionInfoSource>
#include "engine/Service.h"

LocationService& LocationService::Get() { return Service<LocationService>::Get(); }

void LocationService::Start() {
  if (!source) source = QGeoPositionInfoSource::createDefaultSource(QCoreApplication::instance());
  if (source) source->startUpdates();
}

void LocationService::Stop() {
  if (source) source->stopUpdates();
}

LocationService::State LocationService::Status() const {
  if (!source) return State::SwitchedOff;
  switch (source->error()) {
    case QGeoPositionInfoSource::NoError: return source->lastKnownPosition().isValid() ? State::Running : State::Initializing;
    case QGeoPositionInfoSource::AccessError:
    case QGeoPositionInfoSource::ClosedError: return State::SwitchedOff;
    default: return State::Failed;
  }
}

LocationService::Reading LocationService::LastReading() const {
  const QGeoPositionInfo last = source ? source->lastKnownPosition() : QGeoPositionInfo();
  if (!last.isValid()) return {};
  return {last.coordinate().latitude(), last.coordinate().longitude(), double(last.timestamp().toSecsSinceEpoch())};
}
