#pragma once
#include <QString>
#include <optional>

// What the Bluetooth driver knows beside the board.
namespace BoardDriver {
std::optional<bool> IsLocationOn();  // none: the phone doesn't say
void OpenLocationSettings();
QString BuildNumber();  // empty without a driver
}  // namespace BoardDriver
