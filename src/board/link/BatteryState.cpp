/*
 * Polls the battery and shows a warning at a few fixed levels while the phone is discharging. The
 * last level warned of is remembered until the phone is charged again.
 */
#include "board/link/BatteryState.h"
#include "engine/Device.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

using Power = GlobalValues::Battery_Power_Status;

// Matched exactly: 20 warns, 19 does not.
constexpr int warningLevels[] = {20, 10, 3};
constexpr double secondsBetweenReadings = 30;  // no phone loses a whole percent in less

}  // namespace

void BatteryState::Start() {
  CallEvery("ReadBattery", secondsBetweenReadings, [this] {
    // A negative level is skipped; 0.196 is rounded to "20%".
    if (const double level = Device::Facts().batteryLevel; level >= 0) onBatteryState(QString("%1%").arg(qRound(level * 100)));
  });
}

void BatteryState::onBatteryState(const QString& remainingPower) {
  const float percent = QString(remainingPower).remove('%').toFloat();
  const bool isLow = percent < GlobalData::Get().BatteryPowerNotEnoughThreshold;
  const BatteryStatus status = Device::Facts().batteryStatus;
  if (status == BatteryStatus::Discharging && isLow) Warn(int(percent), remainingPower);
  // Only a full battery, or a charging one that is no longer low, gets past this line.
  if (status != BatteryStatus::Full && (status != BatteryStatus::Charging || isLow)) return;
  GlobalData::Get().BatteryPowerStatus = Power::BatteryPowerEnough;
  iLastLowPower_Alert = 0;  // the next time it runs down is worth a warning again
}

void BatteryState::Warn(int level, const QString& remainingPower) {
  // The same percent is read many times over, so a level already warned of is passed over.
  if (level == iLastLowPower_Alert || std::ranges::count(warningLevels, level) == 0) return;
  iLastLowPower_Alert = level;
  GlobalData::Get().BatteryPowerStatus = Power::BatteryPowerLow;
  MessageBox::Remove(warning);
  warning = MessageBox::ShowWarning(LocalizationHelper::Text(Texts::batteryLow) + " (" + remainingPower + ")",
                                    LocalizationHelper::Text(Texts::plugIn));
  qWarning("The battery power is low");
}
