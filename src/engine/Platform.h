#pragma once
#include "engine/Device.h"

// What Device asks of the operating system. Each system has its own file behind this header.
namespace Platform {
DeviceFacts Facts();
QLocale Language();
Reachability Network();
bool IsLocationOn();
bool HasBluetoothService();  // asking for adapters without one may block for many seconds
void KeepAwake(bool awake);
void Vibrate();
void ReturnFreedMemory();  // to the system
}  // namespace Platform
