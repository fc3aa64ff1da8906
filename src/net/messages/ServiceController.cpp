/*
 * Handles the server's word on versions and content, and sends reports about the board. `Wake`
 * registers the listeners; a version reply is measured against the members of the platform's store
 * and ends in a box or in a passed check, and a content address goes on to `AssetBundleMGR` once
 * it proves to be http or https. The reports on the board come in through `LinkReports`, and the
 * one on the scan mode waits a while for a connection.
 */
#include "net/messages/ServiceController.h"
#include <QCoreApplication>
#include "board/link/BleScanModeController.h"
#include "engine/Device.h"
#include "net/QvNetworkController.h"
#include "net/Whereabouts.h"
#include "net/messages/ServiceRows.h"
#include "players/UserMGR.h"
#include "shell/BoardDriver.h"
#include "shell/Deployment.h"
#include "shell/LocalizationHelper.h"
#include "shell/content/AssetBundleMGR.h"
#include "shell/widgets/EnableGMTool.h"
#include "ui/Texts.h"

namespace {

constexpr int scanModeTries = 10;

struct Store {
  const char* minimum;
  const char* latest;
  const char* pageSetting;
};
constexpr Store iosStore{"Min_IOS", "IOS", "storePageIOS"};
constexpr Store chineseStore{"Min_Android_QQ", "Android_QQ", "storePageChina"};
constexpr Store androidStore{"Min_Android", "Android", "storePageAndroid"};

const Store* StoreOf(const DeviceFacts& phone) {
  const QString chineseWord = Deployment::Text("chineseProductWord");
  switch (phone.platform) {
    case DevicePlatform::IOS: return &iosStore;
    case DevicePlatform::Android:
      // Every name contains the empty word, so an unset word has to be ruled out first.
      return !chineseWord.isEmpty() && phone.productName.contains(chineseWord) ? &chineseStore : &androidStore;
    case DevicePlatform::Desktop: return &androidStore;
    default: return nullptr;
  }
}

QString OwnVersion(const DeviceFacts& phone) {
  const QString version = QCoreApplication::applicationVersion();
  if (phone.platform != DevicePlatform::Android || phone.productName != Deployment::Text("chineseProductName")) return version;
  return version + '.' + BoardDriver::BuildNumber();
}

}  // namespace

void ServiceController::Wake() {
  Service<LinkReports>::Provide(this, this);
  NetEventBase::Of(Rows::getAppVersion).Listen(this, [this](const QJsonObject& reply) { OnAppVersion(reply); });
  NetEventBase::Of(Rows::getUpdateDataRootPath).Listen(this, [this](const QJsonObject& reply) { OnRootPath(reply); });
  // No handlers, yet needed: a reply without a listener would be kept, and its error would not be
  // told.
  NetEventBase::Of(Rows::androidBleScanMode).Listen(this);
  NetEventBase::Of(Rows::userDartStatus).Listen(this);
}

bool ServiceController::checkVersion(const QString& own, const QString& asked) {
  const QStringList ownParts = own.split('.'), askedParts = asked.toLower().remove('v').split('.');
  for (int i = 0; i < askedParts.size(); ++i) {
    // A part that is missing or no number counts as 0: 1.4 does not reach v1.4.1, while 1.4.2
    // reaches 1.4.
    const uint has = ownParts.value(i).toUInt(), needs = askedParts[i].toUInt();
    if (has != needs) return has > needs;
  }
  return true;
}

void ServiceController::OnAppVersion(const QJsonObject& reply) {
  const DeviceFacts phone = Device::Facts();
  const Store* store = StoreOf(phone);
  if (!store) return;
  // A member that the reply lacks asks for version 0, which every version reaches.
  const auto reaches = [&](const char* member) { return checkVersion(OwnVersion(phone), NetEventBase::Text(reply[member])); };

  QvNetworkController& network = *QvNetworkController::Inst();
  // A second reply replaces the box of the first.
  MessageBox::Remove(versionBox);
  const bool isTooOld = !reaches(store->minimum);
  // In a game the merely newer version is passed over; an app below the minimum brings up the box
  // even there.
  if (!isTooOld && (reaches(store->latest) || Whereabouts::IsInGame())) return network.SetCheckAppVersion(true);

  const QString title = LocalizationHelper::Text(Texts::newVersion), text = LocalizationHelper::Text(Texts::getItFromStore);
  const QString ok = LocalizationHelper::Text(Texts::ok);
  network.isAskingForUpdate = true;
  versionBox = isTooOld ? MessageBox::ShowConfirm(title, text, ok, {}, true)
                        : MessageBox::ShowSubmit(title, text, ok, LocalizationHelper::Text(Texts::notNow));
  // `store` points to a constant, so it is still valid when the answer comes.
  versionBox->OnResult(this, [&network, store, isTooOld](MessageBoxResult answer) {
    // The forced box has no second choice, so whatever answer it gives means the update.
    const bool updates = isTooOld || answer == MessageBoxResult::SUBMIT;
    network.SetCheckAppVersion(!updates);
    if (const QString page = Deployment::Text(store->pageSetting); updates && !page.isEmpty()) Device::OpenUrl(QUrl(page));
  });
}

void ServiceController::OnRootPath(const QJsonObject& reply) {
  const QString path = reply["path"].toString();
  const QUrl url(path, QUrl::StrictMode);
  // Text that strict parsing turns down has an empty host as well.
  if (url.host().isEmpty() || (url.scheme() != "http" && url.scheme() != "https"))
    return qWarning("The server's address for content is no http address");
  AssetBundleMGR::Inst()->SetUrlRoot(path);
}

void ServiceController::DoDartStatus(bool isConnected) {
  if (!QvNetworkController::IsSignedIn()) return;
  // 2 takes the place of 0 and 1 while the tool is on.
  const int status = EnableGMTool::isEnable ? 2 : int(isConnected);
  NetEventBase::Of(Rows::userDartStatus).SendC2S({{"uid", UserMGR::Inst()->mainUser()->uid}, {"dartStatus", status}});
}

void ServiceController::DoSendScanMode(const QString& boardName) {
  const BleScanModeController* modes = BleScanModeController::Inst();
  if (!modes || modes->ble_scan_mode_success.isEmpty()) return;
  const DeviceFacts phone = Device::Facts();
  if (phone.platform != DevicePlatform::Android) return;

  // A newer report replaces one that still waits for the link.
  StopSteps("SendScanMode");
  StartSteps("SendScanMode", SendScanMode({{"uid", UserMGR::Inst()->mainUser()->uid},
                                           {"deviceModel", phone.model},
                                           {"scanMode", modes->ble_scan_mode},
                                           {"scanMode_success", modes->ble_scan_mode_success},
                                           {"operatingSystem", phone.system},
                                           {"processorType", phone.processor},
                                           {"dartDeviceName", ""},
                                           {"dartDeviceBleName", boardName}}));
}

Steps ServiceController::SendScanMode(QJsonObject report) {
  // Up to nine waits of a second; still unconnected after them, the report is dropped.
  for (int tries = 1; tries < scanModeTries && !QvNetworkController::IsConnected(); ++tries) co_await Seconds{1};
  if (QvNetworkController::IsConnected()) NetEventBase::Of(Rows::androidBleScanMode).SendC2S(report);
}
