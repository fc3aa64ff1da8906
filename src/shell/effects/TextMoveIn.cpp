#include "shell/effects/TextMoveIn.h"
#include "engine/Clock.h"

void TextMoveIn::Wake() {
  alpha = 1;
  fontSize = fontSizeMax;
  position = posEnd;
  const auto begin = [this] {
    CancelCall("Fly");
    startedAt = Clock::Now();
    if (state) CallLater("Fly", 0, [this] { Fly(); });
  };
  starter = state.addNotifier(begin);
  begin();
}

// By delayed calls, which go on while the text is hidden: else it could come back half grown.
void TextMoveIn::Fly() {
  const double share = std::min(1.0, (Clock::Now() - startedAt) / duration);
  Draw(share);
  if (share < 1)
    CallLater("Fly", 0, [this] { Fly(); });
  else
    state = false;
}

void TextMoveIn::Draw(double share) {
  fontSizeMax = fontSizeByTextCounts.value(QString::number(text.size()), fontSizeMax).toInt();
  if (fadeInAlpha) alpha = share;
  if (fadeInFontSize) fontSize = fontSizeMin + int(share * (fontSizeMax - fontSizeMin));
  if (isMoveTo) position = posStart + share * (posEnd - posStart);
}
