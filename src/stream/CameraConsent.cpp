#include "stream/CameraConsent.h"
#include "shell/LocalizationHelper.h"

namespace {
enum TextId { textMayTheySee = 2526, textWhatIsSent = 2527, textCameraOn = 2528, textCameraOff = 2529 };
constexpr double secondsToAnswer = 20;
}  // namespace

void CameraConsent::Ask(std::function<void()> onYes) {
  if (isGiven) return *isGiven ? onYes() : void();
  Withdraw();
  const auto text = [](TextId id) { return LocalizationHelper::Text(id); };
  const auto take = [this, onYes](MessageBoxResult answer) {
    Withdraw();
    isGiven = answer == MessageBoxResult::SUBMIT;
    Ask(onYes);
  };
  question = MessageBox::ShowSubmit(text(textMayTheySee), text(textWhatIsSent), text(textCameraOn), text(textCameraOff));
  question->OnResult(this, take);
  CallLater("NoAnswer", secondsToAnswer, [take] { take(MessageBoxResult::CANCEL); });
}

void CameraConsent::Withdraw() {
  CancelCall("NoAnswer");
  MessageBox::Remove(std::exchange(question, {}));
}
