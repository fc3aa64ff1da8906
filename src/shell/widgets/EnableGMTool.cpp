/*
 * Feeds clicks to the gesture and, when Tap accepts, sets both flags before telling the listener.
 */
#include "shell/widgets/EnableGMTool.h"
#include "engine/Service.h"
#include "shell/GlobalData.h"

void EnableGMTool::DoClick() {
  if (!gesture.Tap()) return;
  isEnable = true;
  GlobalData::Get().DeveloperMode = GlobalData::Developer_Mode::DeveloperModeOn;
  Service<GMToolListener>::Get().OnUnlocked();
}
