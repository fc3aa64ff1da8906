#include "diagnostics/gm/TesterKeys.h"
#include <QQuickWindow>
#include "engine/App.h"
#include "shell/widgets/EnableGMTool.h"
#include "ui/controls/Interaction.h"

void TesterKeys::Start() { Item()->window()->installEventFilter(this); }

bool TesterKeys::eventFilter(QObject* window, QEvent* event) {
  if (event->type() != QEvent::KeyPress && event->type() != QEvent::KeyRelease) return false;
  const auto* key = static_cast<QKeyEvent*>(event);
  if (!EnableGMTool::isEnable || !IsShown() || Interaction::IsTyping(*static_cast<QQuickWindow*>(window))) return false;
  if (key->isAutoRepeat()) return false;

  // With the next frame: a screen that comes or goes now would change the window's filters, and this one would run again.
  const auto signal = event->type() == QEvent::KeyPress ? &TesterKeys::pressed : &TesterKeys::released;
  if (event->type() == QEvent::KeyPress || !key->modifiers().testFlag(Qt::KeypadModifier))
    App::Get().Post(Bound([this, signal, code = key->key()] { (this->*signal)(code); }));
  return false;
}
