#pragma once
class QGeoPositionInfoSource;

// Where the device is. A test provides its own through Service<LocationService>.
class LocationService {
public:
  enum class State { SwitchedOff, Initializing, Running, Failed };
  struct Reading {
    double latitude = 0;
    double longitude = 0;
    double timestamp = 0;  // seconds since 1970
  };

  static LocationService& Get();
  virtual ~LocationService() = default;

  virtual void Start();
  virtual void Stop();
  virtual State Status() const;
  virtual Reading LastReading() const;

private:
  QGeoPositionInfoSource* source = nullptr;
};
