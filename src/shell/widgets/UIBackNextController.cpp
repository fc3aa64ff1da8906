/*
 * Passes each key on as the `tapped` signal of its button, unless that is missing or disabled.
 */
#include "shell/widgets/UIBackNextController.h"
#include "shell/ShellServices.h"

void UIBackNextController::Start() {
  Service<ShellKeys>::Get().RegUIEvent(this, Bound([this] { DoBack(); }), Bound([this] { DoNext(); }), 0);
}

void UIBackNextController::Press(QQuickItem* button) {
  if (button && button->isEnabled()) QMetaObject::invokeMethod(button, "tapped");
}
