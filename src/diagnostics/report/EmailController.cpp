/*
 * Gathers what is known of user, phone, memory, network and board into one text and opens a mail
 * to support with it. Start asks the board's driver for signal strength and id, and the answers
 * arrive by signals in bleRssi and bleUuid. Both send methods end in OpenMail_, which builds the
 * text at that moment, so a reading that hasn't come by then is told as unknown. The board's
 * Bluetooth record goes along as a separate argument.
 */
#include "diagnostics/report/EmailController.h"
#include <QNetworkInterface>
#include "account/AccountTools.h"
#include "board/input/GMToolController.h"
#include "board/link/BLEControllerEventHandler.h"
#include "board/link/BluetoothLog.h"
#include "board/link/SupportMail.h"
#include "diagnostics/RamInfo.h"
#include "diagnostics/SignalText.h"
#include "engine/Device.h"
#include "engine/bluetooth/BLEController.h"
#include "players/UserMGR.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/SceneChanger.h"
#include "ui/Texts.h"

namespace {

using SupportMail::dashes, SupportMail::lineEnd;
const QString untold = QStringLiteral("n/a");

QString Told(const QString& text) { return text.isEmpty() ? untold : text; }
// Zero and less count as unknown, which fits sizes and counts. The battery level can't use this,
// as 0 is a real level there.
QString Told(int number) { return number > 0 ? QString::number(number) : untold; }

// For an identity's address only the part after the last @ is kept, behind three stars, so the
// password stays out of the mail. An ordinary address is given whole.
QStringList UserLines() {
  const UserInfo& user = *UserMGR::Inst()->mainUser();
  // The address of another identity begins with its password.
  const QString email = AccountTools::IsIdentityAddress(user.email) ? "***@" + user.email.section('@', -1) : user.email;
  QStringList lines = {"UID: " + QString::number(user.uid), "Nick Name: " + user.nickName(), "Email: " + email,
                       "Game Theme: " + user.InGameTheme, "Version: V" + QCoreApplication::applicationVersion()};
  if (GlobalData::Get().IsDeveloper()) lines << "Developer Version: Developer On";
  return lines;
}

QStringList PhoneLines(const DeviceFacts& phone) {
  // Both tables are read by the enum's number, so their order must be that of batteryStatus and
  // platform. A new enum value needs its word here, or the index runs past the end.
  constexpr const char* batteryStates[] = {"Unknown", "Charging", "Discharging", "NotCharging", "Full"};
  constexpr const char* families[] = {"Linux", "Android", "iOS", "Other"};
  // Only a negative level is unknown; an empty battery is told as 0.
  return {"Battery Level: " + (phone.batteryLevel < 0 ? untold : QString::number(phone.batteryLevel)),
          "Battery Status: " + QString(batteryStates[int(phone.batteryStatus)]),
          "Device Model: " + Told(phone.model),
          "Device Name: " + Told(phone.name),
          "Graphics Device Name: " + Told(phone.graphics),
          "Graphics Device Version: " + untold,
          "Graphics Memory Size: " + Told(phone.graphicsMegabytes),
          "Graphics Shader Level: " + untold,
          "Max Cubemap Size: " + untold,
          "Max Texture Size: " + untold,
          "Operating System: " + Told(phone.system),
          "Operating System Family: " + QString(families[int(phone.platform)]),
          "Processor Count: " + Told(phone.processorCount),
          "Processor Frequency: " + untold,
          "Processor Type: " + Told(phone.processor),
          "Supported Render Target Count: " + untold,
          "Supports Multisampled Textures: " + untold,
          "Supports Texture Wrap Mirror Once: " + untold,
          "System Memory Size: " + Told(phone.memoryMegabytes),
          "Unsupported Identifier: " + untold,
          "Uses Reversed Z Buffer: " + untold};
}

QStringList MemoryLines() {
  RamInfo ram;
  ram.Update();
  // A total of 0 means that nothing could be read, and then each line says n/a. Otherwise 3900000
  // kilobytes become 3900 MB, with the rest of the division dropped.
  const auto megabytes = [&](int kilobytes) { return ram.memtotal ? QString::number(kilobytes / 1000) + " MB" : untold; };
  // The share is worked out only for a total above nothing, which also avoids a division by zero.
  // With 1950000 of 3900000 in use it reads 50.0 %.
  return {"All memory      : " + megabytes(ram.memtotal), "Used memory     : " + megabytes(ram.active),
          "Available memory: " + megabytes(ram.memtotal - ram.active),
          "Memory usage    : " + (ram.memtotal ? QString::number(100.0 * ram.active / ram.memtotal, 'f', 1) + " %" : untold)};
}

QStringList NetworkLines(Reachability reachability) {
  // The words stand in the order of Reachability, whose number picks one of them.
  constexpr const char* ways[] = {"Not Reachable",
                                  "Reachable Via Carrier Data Network (Network is reachable via carrier data network.)",
                                  "Reachable Via Local Area Network (Network is reachable via WiFi or cable.)"};
  QStringList lines = {"Network : " + QString(ways[int(reachability)])};
  for (const QNetworkInterface& link : QNetworkInterface::allInterfaces()) {
    // Other kinds of link, such as the loopback, would add addresses that say nothing about the
    // local network.
    if (link.type() != QNetworkInterface::Wifi && link.type() != QNetworkInterface::Ethernet) continue;
    // A link can hold several addresses, and each IPv4 one gets its own line.
    for (const QNetworkAddressEntry& entry : link.addressEntries())
      if (entry.ip().protocol() == QAbstractSocket::IPv4Protocol) lines << "Inter Network IP: " + entry.ip().toString();
  }
  return lines;
}

}  // namespace

void EmailController::Start() {
  GMToolController::RegUIEvent(this, [this] { OnOffProblemSelectionPage(); });
  const BLEControllerEventHandler* link = BLEControllerEventHandler::Inst();
  // The signals are connected before the driver is asked, so an answer that comes at once isn't
  // lost.
  connect(link, &BLEControllerEventHandler::OnBleDidReadRSSIEvent, this, &EmailController::_ReadRSSI);
  connect(link, &BLEControllerEventHandler::OnBleDidReadUUIDEvent, this, &EmailController::set_bleUuid);
  IBLEController& driver = BLEController::Inst()->Controller();
  driver.GetRSSI();
  // This is what the driver knows already; an id that is read later replaces it through
  // set_bleUuid.
  bleUuid = driver.GetUUID();
}

void EmailController::_ReadRSSI(const QString& strength) {
  // A strength that gives no text is passed over, and the last good reading stays for the mail.
  if (const QString text = SignalText(strength); !text.isEmpty()) bleRssi = text;
}

void EmailController::OnSendBluetoothLowEnergyEmail() {
  OpenMail_(LocalizationHelper::Text(Texts::bluetoothProblem), LocalizationHelper::Text(Texts::bluetoothProblem));
}

void EmailController::OnSendGeneralEmail() {
  // The line ends leave the user room to write between the question and the facts that follow it.
  constexpr int linesToFill = 5;
  OpenMail_(LocalizationHelper::Text(Texts::otherProblem),
            LocalizationHelper::Text(Texts::whatHappened) + "..." + lineEnd.repeated(linesToFill));
}

void EmailController::OnOffProblemSelectionPage() { SceneChanger::ToSetting(); }

QString EmailController::SystemInformationVyd(const QString& heading) const {
  // The facts are taken once, so the lines on phone and network describe the same moment.
  const DeviceFacts phone = Device::Facts();
  QStringList lines;
  lines << heading << dashes << UserLines() << dashes << PhoneLines(phone) << MemoryLines() << dashes
        << NetworkLines(phone.reachability) << "Bluetooth Low Energy UUID: " + Told(bleUuid)
        << "Bluetooth Low Energy RSSI: " + Told(bleRssi) << dashes;
  // join puts line ends only between the lines. One more closes the last, so that text added
  // behind it starts on a new line.
  return lines.join(lineEnd) + lineEnd;
}

void EmailController::OpenMail_(const QString& topic, const QString& heading) {
  // If no mail could be opened, the user is taken to the settings; otherwise the screen stays as
  // it is.
  if (!SupportMail::Open(topic, SystemInformationVyd(heading), BluetoothLog::BluetoothLowEnergyRecord()))
    OnOffProblemSelectionPage();
}
