#include "shell/widgets/VersionSetter.h"
#include <QCoreApplication>
#include "shell/GlobalData.h"
#include "shell/ShellServices.h"

void VersionSetter::Start() {
  const QString build = Service<ShellBoardLink>::Get().BuildNumber();
  version = "V" + QCoreApplication::applicationVersion() + (build.isEmpty() ? QString() : " (B" + build + ")");
  developerVersionText.setBinding([] {
    const bool isOn = GlobalData::Get().DeveloperMode.value() == GlobalData::Developer_Mode::DeveloperModeOn;
    return QString(isOn ? "Developer On" : "");
  });
}
