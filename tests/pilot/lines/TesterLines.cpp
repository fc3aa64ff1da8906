#include "engine/Window.h"
#include "pilot/PilotLine.h"
#include "shell/widgets/EnableGMTool.h"

namespace {

// Both outlast the resident scene, but not the program.
const PilotSetUp asNew([] {
  EnableGMTool::isEnable = false;
  Window::targetFrameRate = 0;
});

const PilotState state([](QJsonObject& json) { json["gmTool"] = EnableGMTool::isEnable.value(); });

}  // namespace
