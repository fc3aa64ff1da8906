/*
 * Binds progress to the scene changer's rate, or 0 without one.
 */
#include "shell/startup/AnimationProgress.h"
#include "shell/SceneChangeCore.h"

void AnimationProgress::Wake() {
  progress.setBinding([] { return SceneChangeCore::Inst() ? SceneChangeCore::Inst()->ProgressRate.value() : 0.0; });
}
