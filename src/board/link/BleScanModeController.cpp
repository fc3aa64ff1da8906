/*
 * Picks the scan mode at start, lets the player change it in a dialog, and stores the mode of the
 * last successful scan. The chosen mode and the successful one are separate: only the second is
 * written to the user file.
 */
#include "board/link/BleScanModeController.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "engine/bluetooth/BLEController.h"
#include "players/UserFile.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

const QString modeA = QStringLiteral("scan_mode_a");
const QString modeB = QStringLiteral("scan_mode_b");
const QString modeC = QStringLiteral("scan_mode_c");
const QString modeD = QStringLiteral("scan_mode_d");

QStringList PhonesIn(const QString& file) {
  // A file that cannot be read counts as empty, and trimming also removes the carriage return of
  // Windows line ends.
  QStringList models = QString::fromUtf8(Files::Read(file).value_or(QByteArray())).split('\n');
  for (QString& model : models) model = model.trimmed();
  models.removeAll(QString());
  return models;
}

// The numbers follow the order B, D, C, not the letters. Any unknown mode gets the standard label.
QString Label(const QString& mode) {
  if (mode == modeB) return LocalizationHelper::Text(Texts::alternativeSearch) + "-1";
  if (mode == modeD) return LocalizationHelper::Text(Texts::alternativeSearch) + "-2";
  if (mode == modeC) return LocalizationHelper::Text(Texts::alternativeSearch) + "-3";
  return LocalizationHelper::Text(Texts::standardSearch);
}

}  // namespace

void BleScanModeController::Wake() {
  const QStringList oldPhones = PhonesIn("oldScanAPI4MobilePhone.txt");
  const bool isOldPhone = !oldPhones.isEmpty() && oldPhones.contains(Device::Facts().model);
  // A listed phone gets mode D even if another mode was saved.
  ble_scan_mode = isOldPhone ? modeD : UserFile::getScanMode();
  if (ble_scan_mode.isEmpty()) ble_scan_mode = modeA;
}

QStringList BleScanModeController::OldScanModePhones() { return PhonesIn("oldScanMode4MobilePhone.txt"); }

MessageBox::IRequest BleScanModeController::DoShow() {
  const auto box =
      MessageBox::ShowBleScanMode(LocalizationHelper::Text(Texts::boardSearch, {Label(ble_scan_mode)}),
                                  LocalizationHelper::Text(Texts::boardSearchAdvice), Label(modeA), Label(modeB), Label(modeD));
  box->OnResult(this, [this](MessageBoxResult answer) {
    using enum MessageBoxResult;
    const QMap<MessageBoxResult, QString> modes = {
        {SCAN_MODE_A, modeA}, {SCAN_MODE_B, modeB}, {SCAN_MODE_C, modeC}, {SCAN_MODE_D, modeD}};
    // Other answers leave the mode as it is.
    if (modes.contains(answer)) Choose(modes[answer]);
  });
  return box;
}

void BleScanModeController::Choose(const QString& mode) {
  ble_scan_mode = mode;
  BLEController::Command(mode);
}

void BleScanModeController::KeepWorkingMode(const QString& mode) {
  // exchange() returns the previous mode, so repeated scans in one mode write the file once.
  if (std::exchange(ble_scan_mode_success, mode) != mode) UserFile::setScanMode(mode);
}
