#pragma once
#include <QtQml/qqml.h>
#include <QLocale>
#include <QMargins>
#include <QObject>
#include <QSize>
#include <QUrl>
#include <optional>
#include "engine/Fields.h"

enum class Reachability { NotReachable, ViaCarrierData, ViaLocalNetwork };
enum class DevicePlatform { Desktop, Android, IOS, Other };
enum class BatteryStatus { Unknown, Charging, Discharging, NotCharging, Full };

// The values here are those of the simulated phone.
struct DeviceFacts {
  DevicePlatform platform = DevicePlatform::Desktop;
  QString productName = "darts";  // of the installed edition
  QLocale language = QLocale(QLocale::English);
  QString model = "Simulated phone";
  QString name = "pilot";
  QString system = "Simulated system";
  QString processor = "Simulated processor";
  int processorCount = 8;
  int memoryMegabytes = 4096;
  QString graphics = "Software";
  int graphicsMegabytes = 0;
  double batteryLevel = 1;  // 0 to 1; -1 without a battery
  BatteryStatus batteryStatus = BatteryStatus::Full;
  Reachability reachability = Reachability::NotReachable;
  bool isLocationOn = true;
};

// What the app knows of the phone that it runs on, and asks of it. QML reads the safe areas: Device.safeTop.
class Device : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON
  STATE(Device, int, safeLeft);
  STATE(Device, int, safeTop);
  STATE(Device, int, safeRight);
  STATE(Device, int, safeBottom);
  // What the scenes are shown on. One value, so that no layout ever sees half a rotation.
  STATE(Device, QSizeF, screen);

public:
  static Device& Get();
  static Device* create(QQmlEngine*, QJSEngine*);

  static DeviceFacts Facts();  // reads all of them anew: not for every frame
  static QLocale Language();
  static Reachability Network();
  static QSize ScreenSize();  // of what the app draws on, in pixels
  static bool IsPortrait() { return ScreenSize().height() > ScreenSize().width(); }

  static void KeepAwake(bool awake);
  static bool IsKeptAwake() { return Get().isKeptAwake; }
  static void Vibrate();
  static bool HasHomeScreen() { return Facts().platform == DevicePlatform::Android; }  // that the app can ask for
  static void ShowHomeScreen();                                                        // the app goes on behind it
  static bool OpenUrl(const QUrl& url);                                                // in the browser or the mail app

  // For the window, the pilot and tests.
  void SetSafeAreas(QMargins margins);
  std::optional<DeviceFacts> simulated;
  QList<QUrl> openedUrls;  // by the simulated phone
  int vibrations = 0;      // likewise
  int homeScreens = 0;     // likewise

private:
  Device() { screen = QSizeF(1920, 1080); }
  bool isKeptAwake = false;
};
