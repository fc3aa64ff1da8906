/*
 * Answers questions about the phone and passes on requests to it. While simulated is set, the
 * facts come from there and requests are only counted or listed; otherwise they go to the
 * platform.
 */
#include "engine/Device.h"
#include <QDesktopServices>
#include <QQuickWindow>
#include "engine/Platform.h"
#include "engine/Scenes.h"

Device& Device::Get() {
  // Never deleted, so it can still be used while other statics are torn down at exit.
  static Device* device = new Device;
  return *device;
}

Device* Device::create(QQmlEngine*, QJSEngine*) {
  // Without this the QML engine would own the object and delete it, though C++ goes on using it.
  QJSEngine::setObjectOwnership(&Get(), QJSEngine::CppOwnership);
  return &Get();
}

DeviceFacts Device::Facts() { return Get().simulated ? *Get().simulated : Platform::Facts(); }

QLocale Device::Language() { return Get().simulated ? Get().simulated->language : Platform::Language(); }

Reachability Device::Network() { return Get().simulated ? Get().simulated->reachability : Platform::Network(); }

QSize Device::ScreenSize() {
  const QQuickItem* root = Scenes::Get().Root();
  // Item sizes don't depend on the pixel density, so the ratio turns them into real pixels. The
  // root has to exist and be in a window.
  return (root->size() * root->window()->devicePixelRatio()).toSize();
}

void Device::KeepAwake(bool awake) {
  // The wish is recorded in any case, but the platform is called only when it changes.
  if (std::exchange(Get().isKeptAwake, awake) != awake && !Get().simulated) Platform::KeepAwake(awake);
}

void Device::Vibrate() { Get().simulated ? void(++Get().vibrations) : Platform::Vibrate(); }

void Device::ShowHomeScreen() { Get().simulated ? void(++Get().homeScreens) : Platform::ShowHomeScreen(); }

bool Device::OpenUrl(const QUrl& url) {
  if (!Get().simulated) return QDesktopServices::openUrl(url);
  Get().openedUrls << url;
  return true;
}

void Device::SetSafeAreas(QMargins margins) {
  safeLeft = margins.left();
  safeTop = margins.top();
  safeRight = margins.right();
  safeBottom = margins.bottom();
}
