/*
 * Joins the letters typed in the window into pairs and passes each pair that names a key to the
 * router. On a Heron device eventFilter posts each letter for the next frame, OnKey collects them
 * in StrKey, and OnKey2 sends the pair on. Decimal codes take their own way through _ToReceive,
 * which turns them into key codes first.
 */
#include "board/input/KeyboardController.h"
#include <QKeyEvent>
#include <QQuickWindow>
#include "board/input/DartTaker.h"
#include "board/input/GMToolController.h"
#include "board/input/KeyMapMGR.h"
#include "engine/App.h"
#include "engine/Device.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/dialogs/MessageBox.h"
#include "ui/Texts.h"
#include "ui/controls/Interaction.h"

namespace {

constexpr int keycodeOfA = 29;
constexpr int keycodeOfZ = 54;

}  // namespace

void KeyboardController::Start() { Item()->window()->installEventFilter(this); }

bool KeyboardController::eventFilter(QObject* window, QEvent* event) {
  if (event->type() != QEvent::KeyPress || GlobalData::Get().ProductDevice.value() != GlobalValues::Product_Device::Heron)
    return false;
  const auto* press = static_cast<QKeyEvent*>(event);
  if (press->key() < Qt::Key_A || press->key() > Qt::Key_Z || Interaction::IsTyping(*static_cast<QQuickWindow*>(window)))
    return false;
  // In the next frame: until then the clock, which the key filter reads, stands still.
  if (!press->isAutoRepeat())
    App::Get().Post(Bound([this, keycode = keycodeOfA + press->key() - Qt::Key_A] { OnKey(QString::number(keycode)); }));
  // An auto-repeat is swallowed too, though it posts nothing: a key held down must not type its
  // own partner.
  return true;
}

void KeyboardController::OnKey(const QString& keycode) {
  const int number = keycode.toInt();
  if (number < keycodeOfA || number > keycodeOfZ)
    return qDebug("%s .... is fail , value must 29(A) ~ 54(Z)", qPrintable(keycode));
  StrKey += QChar('A' + number - keycodeOfA);
  if (StrKey.size() < 2) return;
  // Take "DT" with its D lost, then "CT": "TC" names no key, so T is dropped, C stays, and the
  // next T completes "CT", double 20.
  if (KeyMapMGR::getTernKeyCodeFromHeronKeyCode(StrKey) != KeyCode::missGB) return OnKey2(std::exchange(StrKey, {}));
  StrKey.remove(0, 1);  // a letter was lost: the second one begins the next pair
}

void KeyboardController::OnKey2(const QString& code) {
  const bool isStuck = KeyMapMGR::getTernKeyCodeFromHeronKeyCode(code) == KeyCode::stuck;
  // While the DartTaker takes key-pad codes, a stuck segment is told here and doesn't reach the
  // router; otherwise it goes there like any other pair.
  if (isStuck && Service<DartTaker>::Get().TakesKeypadCodes()) return TellOfStuckSegment();
  GMToolController::Inst()->OnRecvHeronkeyData(code);
}

void KeyboardController::_ToReceive(const QString& keycode) {
  if (!Service<DartTaker>::Get().TakesKeypadCodes()) return;
  // No row has 81; the table lists triple 10 under 73.
  const bool isOddTriple = keycode == "81" && Device::Facts().model == "PIPO N7";  // that tablet has a code of its own for it
  const KeyMap* key = isOddTriple ? KeyMapMGR::Find(LOCATION::NUMBER_10_TRIPLE) : KeyMapMGR::FindByPadCode(keycode);
  if (!key) return qDebug("\"%s\" is no code of the key-pad", qPrintable(keycode));
  key->isStuck() ? TellOfStuckSegment() : GMToolController::Inst()->OnRecvKey(key->key);
}

void KeyboardController::TellOfStuckSegment() {
  MessageBox::Remove(stuckBox);
  stuckBox = MessageBox::ShowConfirm(LocalizationHelper::Text(Texts::didNotWork), LocalizationHelper::Text(Texts::segmentStuck),
                                     LocalizationHelper::Text(Texts::close));
}
