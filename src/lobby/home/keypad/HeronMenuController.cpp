/*
 * Drives the key-pad menu: which area is open, the colours of the buttons, and the fall into idle
 * mode. A first tap opens a button's area and a second one on it emits chosen. Input seen by the
 * window's event filter restarts the idle countdown.
 */
#include "lobby/home/keypad/HeronMenuController.h"
#include "engine/App.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"

namespace {

constexpr double idleSeconds = 10.001;  // ten are not yet idle
constexpr int outsideAlpha = 180;

struct ColorTheme {
  QRgb color, outside;
};
constexpr ColorTheme themes[] = {{0xEEC166, 0xDF9500}, {0xCFD27B, 0xA6A965}, {0x73B2A1, 0x578E80}, {0xE083B2, 0xAC688B}};

const ColorTheme& ThemeOf(int button) {
  // Settings has no entry, so the buttons after it move down by one: Online, 3, uses theme 2 and
  // Players, 4, uses theme 3. Other numbers are clamped, so -1 gives theme 0.
  return themes[std::clamp(button > HeronMenuController::Settings ? button - 1 : button, 0, 3)];
}

}  // namespace

QColor HeronMenuController::colorToUse(int button) { return ThemeOf(button).color; }

QColor HeronMenuController::outsideColor(int button) {
  QColor color = ThemeOf(button).outside;
  color.setAlpha(outsideAlpha);
  return color;
}

void HeronMenuController::Start() {
  Item()->window()->installEventFilter(this);
  EndIdleMode();
}

void HeronMenuController::OpenNormalButton(int button) {
  if (button == Settings || button == openButton) return emit chosen(button);
  openButton = button;
}

void HeronMenuController::ShowVolume() { MessageBox::ShowVolume(LocalizationHelper::Text(Texts::sound)); }

// In the next frame: the touch that ends the idle mode is meant for no button.
bool HeronMenuController::eventFilter(QObject*, QEvent* event) {
  using enum QEvent::Type;
  constexpr std::array uses{MouseButtonPress, MouseButtonRelease, TouchBegin, TouchUpdate, TouchEnd, ShortcutOverride, KeyPress};
  if (std::ranges::count(uses, event->type())) App::Get().Post(Bound([this] { EndIdleMode(); }));
  return false;
}

void HeronMenuController::EndIdleMode() {
  idleState = 0;
  // The old countdown must end first, or it could make the menu idle too early.
  StopSteps("FallIdle");
  StartSteps("FallIdle", FallIdle());
}

Steps HeronMenuController::FallIdle() {
  co_await Seconds{idleSeconds};
  // The open area closes after about 10 s; the second idle state follows after about 20.
  openButton = -1;
  idleState = 1;
  co_await Seconds{idleSeconds};
  idleState = 2;
}
