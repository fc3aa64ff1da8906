#pragma once
#include <functional>
#include "engine/Device.h"

// What Device asks of the operating system. Each system has its own file behind this header.
namespace Platform {
DeviceFacts Facts();
QLocale Language();
Reachability Network();
bool IsLocationOn();
bool HasBluetoothService();  // asking for adapters without one may block for many seconds

// While the listener lives. A service that has crashed ends no connection by itself, and may be back at once.
void OnBluetoothServiceGone(QObject* listener, std::function<void()> then);

void KeepAwake(bool awake);
void Vibrate();
void ShowHomeScreen();     // of the phone; the app goes on behind it
void ReturnFreedMemory();  // to the system
}  // namespace Platform
