/*
 * Turns one box's button list into parallel lists for QML and carries a press to whoever waits for
 * the answer. Press looks up the answer by index, and DoAction closes the box before the handlers
 * run, unless the button is a switch: then the box and its handlers stay for further presses.
 */
#include "shell/dialogs/MessageRequest.h"
#include <QMetaEnum>
#include "shell/dialogs/MessageBox.h"

QStringList MessageRequest::Labels() const {
  QStringList labels;
  for (const Button& button : buttons) labels << button.label;
  return labels;
}

QStringList MessageRequest::States() const {
  QStringList states;
  for (const Button& button : buttons) states << button.state;
  return states;
}

QStringList MessageRequest::Names() const {
  QStringList names;
  for (const Button& button : buttons) names << QMetaEnum::fromType<MessageBoxResult>().valueToKey(int(button.answer));
  return names;
}

std::optional<MessageBoxResult> MessageRequest::ClosingAnswer() const {
  using enum MessageBoxResult;
  // The first match in button order wins. With a CONFIRM that leads out followed by a CANCEL, the
  // CONFIRM is passed over and CANCEL is returned.
  for (const Button& button : buttons) {
    if (button.answer == CONFIRM && !button.leadsOut) return CONFIRM;
    if (button.answer == CANCEL || button.answer == RESUME || button.answer == HIDE) return button.answer;
  }
  return {};
}

void MessageRequest::SetMessage(const QString& text) {
  // Setting the text it already has emits nothing.
  if (std::exchange(message, text) != text) emit messageChanged();
}

void MessageRequest::DoAction(MessageBoxResult answer) {
  const MessageBox::IRequest self = MessageBox::OnScreen();
  if (self.get() != this || !Offers(answer)) return;
  const bool isSwitch =
      std::ranges::any_of(buttons, [answer](const Button& button) { return button.answer == answer && !button.state.isEmpty(); });
  // The handlers run from a copy, since the list is cleared below and a handler may add to it
  // while the loop runs.
  const std::vector<Subscriber> told = handlers;
  if (!isSwitch) {
    handlers.clear();
    MessageBox::Remove(self);
  }
  for (const Subscriber& subscriber : told)
    if (subscriber.owner) Guarded("a dialog's handler", [&] { subscriber.handler(answer); });
  if (!isSwitch) return;
  MessageBox::RenewSwitches(buttons);
  emit statesChanged();
}

void MessageRequest::Press(int button) {
  if (button >= 0 && button < buttons.size()) DoAction(buttons[button].answer);
}
