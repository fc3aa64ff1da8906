/*
 * Asks whether the camera may be used and keeps the answer in memory by uid. Settle, which goes on
 * after either answer, and Ask, which goes on only after a yes, both pass through Decide. Silence
 * for twenty seconds is kept as a no.
 */
#include "stream/CameraConsent.h"
#include "engine/media/WebCameraProvider.h"
#include "players/UserMGR.h"
#include "shell/LocalizationHelper.h"
#include "stream/wire/Client.h"
#include "ui/Texts.h"

namespace {
constexpr double secondsToAnswer = 20;

qint64 Uid() { return UserMGR::Inst()->mainUser()->uid; }
}  // namespace

void CameraConsent::Wake() { Service<BeforeOnlineGame>::Provide(this, this); }

void CameraConsent::Settle(std::function<void()> then) {
  // Without a camera or a relay nobody could be seen, so the game goes on unasked.
  const bool isSeen = WebCameraProvider::Count() > 0 && LiveStream::Settings::Read();
  isSeen ? Decide(then) : then();
}

void CameraConsent::Ask(std::function<void()> onYes) {
  Decide([=, this] {
    if (answers.value(Uid())) onYes();
  });
}

void CameraConsent::Decide(std::function<void()> then) {
  if (answers.contains(Uid())) return then();
  Withdraw();
  const auto text = [](int id) { return LocalizationHelper::Text(id); };
  // The uid is taken when the question is put, so the answer stays with that account even if
  // another one is current by then.
  const auto take = [this, then, uid = Uid()](MessageBoxResult answer) {
    Withdraw();
    answers[uid] = answer == MessageBoxResult::SUBMIT;
    then();
  };
  question =
      MessageBox::ShowSubmit(text(Texts::mayTheySee), text(Texts::whatIsSent), text(Texts::cameraOn), text(Texts::cameraOff));
  question->OnResult(this, take);
  CallLater("NoAnswer", secondsToAnswer, [take] { take(MessageBoxResult::CANCEL); });
}

void CameraConsent::Withdraw() {
  CancelCall("NoAnswer");
  MessageBox::Remove(std::exchange(question, {}));
}
