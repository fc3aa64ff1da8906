#include "shell/widgets/VersionSetter.h"
#include <QCoreApplication>
#include "shell/BoardDriver.h"
#include "shell/GlobalData.h"

void VersionSetter::Start() {
  const QString build = BoardDriver::BuildNumber();
  version = "V" + QCoreApplication::applicationVersion() + (build.isEmpty() ? QString() : " (B" + build + ")");
  developerVersionText.setBinding([] {
    const bool isOn = GlobalData::Get().DeveloperMode.value() == GlobalData::Developer_Mode::DeveloperModeOn;
    return QString(isOn ? "Developer On" : "");
  });
}
