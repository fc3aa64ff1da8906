#include "engine/Device.h"
#include "engine/Scenes.h"
#include "pilot/Items.h"
#include "pilot/PilotLine.h"
#include "shell/Deployment.h"

namespace {

const PilotLine opened("opened", [](Pilot& pilot, const PilotWords&) {
  for (const QUrl& address : std::exchange(Device::Get().openedUrls, {})) pilot.Print(QString::fromLatin1(address.toEncoded()));
});

// "deployment supportAddress help@darts.test": as if the file said so.
const PilotLine deployment("deployment", [](Pilot&, const PilotWords& words) {
  Deployment::Override(words.Word(0), PilotWords::Unquoted(words.Word(1)));
});

// "device PIPO N7": the phone's model, from the next screen on.
const PilotLine device("device", [](Pilot&, const PilotWords& words) { Device::Get().simulated->model = words.whole; });

// What has the keys is mostly a part of a template, and goes by that one's name.
const PilotState focus([](QJsonObject& json) {
  const QQuickItem* item = Scenes::Get().Root()->window()->activeFocusItem();
  QString name;
  if (item && item->activeFocusOnTab()) {
    name = item->objectName();
    while (name.isEmpty() && (item = item->parentItem())) name = Items::NameOf(item);
  }
  json["focus"] = name;
});

}  // namespace
