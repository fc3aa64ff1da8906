/*
 * Shows a picture that leads to a store page, once its conditions hold together. Check runs at the
 * start, on a change of the network status and after a file update, and gives up quietly while
 * something is missing. DoOK opens the page and then closes the notice.
 */
#include "lobby/home/ActionToVuradir2.h"
#include "engine/Device.h"
#include "engine/Files.h"
#include "net/servers/ServerStatus.h"
#include "shell/Deployment.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/content/AssetBundleMGR.h"

namespace {

QString StorePage() {
  const DeviceFacts phone = Device::Facts();
  const QString chinese = Deployment::Text("chineseProductName");
  // An empty name has to be ruled out first, as each string contains the empty one.
  if (!chinese.isEmpty() && phone.productName.contains(chinese)) return Deployment::Text("successorPageChina");
  return Deployment::Text(phone.platform == DevicePlatform::IOS ? "successorPageIOS" : "successorPageAndroid");
}

QString PictureFile() {
  static const QStringList codes = {"EN", "CN", "TW", "FN", "DE", "JP", "KO", "SP"};
  // Language IDs count from 1, so 2 gives "CN"; an ID outside the list falls back to "EN".
  return "Action/Vuradir2.0_" + codes.value(LocalizationHelper::LanguageID() - 1, codes.first()) + ".png";
}

}  // namespace

void ActionToVuradir2::Start() {
  networkChanges = GlobalData::Get().WiFiOrNetworkStatus.addNotifier([this] { Check(); });
  connect(AssetBundleMGR::Inst(), &AssetBundleMGR::OnUpdateFileFinished, this, &ActionToVuradir2::Check);
  Check();
}

void ActionToVuradir2::Check() {
  const QString file = PictureFile();
  if (isShowed || !Files::Exists(file) || !ServerStatus::isNetworking() || StorePage().isEmpty()) return;
  qInfo().noquote() << "======   ======   >>>>>>  ActionToVuradir2 :" << Files::Path(file);
  const QImage image = Pictures::Decode(Files::Read(file).value_or(""));
  if (image.isNull()) return;
  // Set only after the picture could be decoded, so a bad file leaves the next Check free to try
  // again.
  isShowed = true;
  held = HeldPicture(image);
  picture = held.Url();
}

void ActionToVuradir2::DoOK() {
  if (!Device::OpenUrl(StorePage())) qWarning("The store page of the successor can't be opened");
  DoCancel();
}
