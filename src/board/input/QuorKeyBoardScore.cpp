/*
 * Builds one dart from single presses. Each accepted press ends in Show, which keeps the number,
 * its text and the limits for the next press in step.
 */
#include "board/input/QuorKeyBoardScore.h"
#include "board/input/HandDart.h"

static constexpr int highestNumber = 20;

void QuorKeyBoardScore::SentInputScore_Keyboard(int digit) {
  if (digit >= 0 && digit <= highestDigit) Show(10 * number.value_or(0) + digit, 1);
}

void QuorKeyBoardScore::PressMultiplier_Keyboard(int times) {
  if (times >= 1 && times <= highestMultiplier) Show(number, times);
}

void QuorKeyBoardScore::PressBull() { Show(HandDart::bull, 1); }

void QuorKeyBoardScore::PressMiss_Keyboard() {
  PressClear_Keyboard();
  HandDart{}.Send();
}

void QuorKeyBoardScore::PressOK_Keyboard() {
  if (!number) return;
  const HandDart dart{*number, multiplier};
  // Clearing empties the number, so the dart is copied first.
  PressClear_Keyboard();
  dart.Send();
}

void QuorKeyBoardScore::Show(std::optional<int> typed, int times) {
  number = typed;
  multiplier = times;
  hasNumber = typed.has_value();
  // After 1 every digit fits (10 to 19), after 2 only 0, since 20 - 20 = 0, and from 3 on none. A
  // typed 0 is a miss and takes no more.
  highestDigit = typed == 0 ? -1 : std::clamp(highestNumber - 10 * typed.value_or(0), -1, 9);
  highestMultiplier = typed.value_or(0) == 0 ? 1 : typed == HandDart::bull ? 2 : 3;
  const QString digits = !typed ? QString() : typed == HandDart::bull ? QStringLiteral("Bull") : QString::number(*typed);
  shown = HandDart::PrefixOf(times) + digits;
}
