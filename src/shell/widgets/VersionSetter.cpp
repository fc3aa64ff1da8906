/*
 * Sets the version text once, and leaves the developer text to a binding.
 */
#include "shell/widgets/VersionSetter.h"
#include <QCoreApplication>
#include "shell/BoardDriver.h"
#include "shell/GlobalData.h"

void VersionSetter::Start() {
  const QString build = BoardDriver::BuildNumber();
  // Version 1.2 with build 34 gives "V1.2 (B34)".
  version = "V" + QCoreApplication::applicationVersion() + (build.isEmpty() ? QString() : " (B" + build + ")");
  developerVersionText.setBinding([] { return QString(GlobalData::Get().IsDeveloper() ? "Developer On" : ""); });
}
