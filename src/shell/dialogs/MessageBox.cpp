/*
 * Lines up the dialogs that screens ask for and shows the one at the head of the queue. The Show
 * methods choose a kind, a text and buttons with their answers, and end in Queue, which leaves out
 * disabled buttons and joins equal notices. ShowHead makes the view for the front request, and
 * Remove takes a request out and, if it was on screen, brings up the next. Callers get the shared
 * request back and listen to it for the answer. Queue and view belong to the single instance.
 */
#include "shell/dialogs/MessageBox.h"
#include "engine/Scenes.h"
#include "shell/GlobalData.h"
#include "shell/LocalizationHelper.h"
#include "shell/widgets/AndroidWIFI.h"
#include "ui/Texts.h"

namespace {
using enum MessageBoxResult;
using enum MessageKind;

MessageRequest::Button Labelled(MessageBoxResult answer, int label) { return {answer, LocalizationHelper::Text(label)}; }

// The state is a text of its own beside the label, read when the button is made. It doesn't follow
// later changes until RenewSwitches makes the button anew.
MessageRequest::Button Switch(MessageBoxResult answer, int label, bool isOn) {
  return {.answer = answer,
          .label = LocalizationHelper::Text(label),
          .state = LocalizationHelper::Text(isOn ? Texts::on : Texts::off)};
}

MessageRequest::Button MusicSwitch() {
  return Switch(BACKGROUNDSOUND, Texts::music, GlobalData::IsInGameBackgroundMusicActive());
}
MessageRequest::Button EffectsSwitch() { return Switch(EFFECTSOUND, Texts::effects, GlobalData::IsInGameEffectMusicActive()); }
}  // namespace

MessageBox::IRequest MessageBox::ShowWarning(const QString& title, const QString& message, const Disabled& disabled) {
  return Queue(Warning, title, message, {Labelled(CONFIRM, Texts::close)}, disabled);
}

MessageBox::IRequest MessageBox::ShowSystemInfo(const QString& title, const QString& message, const Disabled& disabled) {
  return Queue(SystemInfo, title, message, {Labelled(CONFIRM, Texts::close)}, disabled);
}

MessageBox::IRequest MessageBox::ShowGameInfo(const QString& title, const QString& message, const Disabled& disabled) {
  return Queue(GameInfo, title, message, {Labelled(CONFIRM, Texts::close)}, disabled);
}

// The button's text is used as given, so the caller has to bring it in the right language.
MessageBox::IRequest MessageBox::ShowConfirm(const QString& title, const QString& message, const QString& confirm,
                                             const Disabled& disabled, bool leadsOut) {
  return Queue(Confirm, title, message, {{CONFIRM, confirm, leadsOut}}, disabled);
}

MessageBox::IRequest MessageBox::ShowConfirmEx(const QString& title, const QString& message, const QString& confirm,
                                               const Disabled& disabled, bool leadsOut) {
  return Queue(ConfirmEx, title, message, {{CONFIRM, confirm, leadsOut}}, disabled);
}

MessageBox::IRequest MessageBox::ShowNoConnection(const QString& title, const QString& message) {
  if (!AndroidWIFI::IsWanted()) return ShowWarning(title, message);
  const IRequest box =
      Queue(Warning, title, message, {Labelled(SETTING, Texts::wifiSettings), Labelled(CONFIRM, Texts::close)}, {});
  // With two buttons the box is never joined with an equal one, so this handler is attached once
  // to a fresh request. On a shared notice it would pile up with each call.
  box->OnResult(Inst(), [](MessageBoxResult answer) {
    if (answer == SETTING) AndroidWIFI::OpenWIFISystem();
  });
  return box;
}

MessageBox::IRequest MessageBox::ShowSubmit(const QString& title, const QString& message, const QString& submit,
                                            const QString& cancel, const Disabled& disabled) {
  return Queue(Submit, title, message, {{SUBMIT, submit}, {CANCEL, cancel}}, disabled);
}

MessageBox::IRequest MessageBox::ShowLeave(const QString& title, const QString& message, const QString& stay,
                                           const QString& leave) {
  // The kind and the answers are those of ShowSubmit, but the places are swapped: leaving is still
  // SUBMIT, though it comes second.
  return Queue(Submit, title, message, {{CANCEL, stay}, {SUBMIT, leave}}, {});
}

MessageBox::IRequest MessageBox::ShowLeaveGame() {
  const QString leave = LocalizationHelper::Text(Texts::leaveOnlineGame);
  // The same text serves as the title and as the button that leaves.
  return ShowLeave(leave, LocalizationHelper::Text(Texts::nobodyWins), LocalizationHelper::Text(Texts::resume), leave);
}

MessageBox::IRequest MessageBox::ShowBleDisconnectAndLog(const QString& title, const QString& message, const QString& submit,
                                                         const QString& exit, const Disabled& disabled) {
  return Queue(BleDisconnect, title, message, {{SUBMIT, submit}, {EXITGAME, exit}}, disabled);
}

MessageBox::IRequest MessageBox::ShowBleScanMode(const QString& title, const QString& message, const QString& scan_a,
                                                 const QString& scan_b, const QString& scan_d, const Disabled& disabled) {
  return Queue(BleScanMode, title, message,
               {{SCAN_MODE_A, scan_a}, {SCAN_MODE_B, scan_b}, {SCAN_MODE_D, scan_d}, Labelled(CANCEL, Texts::cancel)}, disabled);
}

MessageBox::IRequest MessageBox::ShowEdit(const QString& title, const Disabled& disabled) {
  return Queue(Edit, title, {},
               {Labelled(USE, Texts::use), Labelled(CAMERA, Texts::camera), Labelled(ALBUM, Texts::album),
                Labelled(DELETE, Texts::deleteIt), Labelled(CANCEL, Texts::cancel)},
               disabled);
}

// The list is taken by value because entries are added to it here. Both flags start as false, so
// these two buttons are missing until a game turns them on.
MessageBox::IRequest MessageBox::ShowOptions(const QString& title, Disabled disabled) {
  if (Inst() && !Inst()->OpenSetting_inOption) disabled << OPENSETTING;
  if (Inst() && !Inst()->ExChangePlayer_inOption) disabled << EXCAHNGEPLAYER;
  return Queue(Options, title, {},
               {Labelled(RESUME, Texts::resume), Labelled(BACKONEDART, Texts::undoDart), Labelled(GAMEDATA, Texts::rounds),
                Labelled(OPENSETTING, Texts::rules), Labelled(EXCAHNGEPLAYER, Texts::changeOrder), MusicSwitch(), EffectsSwitch(),
                Labelled(EXITGAME, Texts::leaveOnlineGame)},
               disabled);
}

MessageBox::IRequest MessageBox::ShowVolume(const QString& title, const Disabled& disabled) {
  return Queue(Volume, title, {}, {Labelled(HIDE, Texts::close), MusicSwitch(), EffectsSwitch()}, disabled);
}

MessageBox::IRequest MessageBox::Queue(MessageKind kind, const QString& title, const QString& message,
                                       QList<MessageRequest::Button> buttons, const Disabled& disabled) {
  // This comes before the comparison in EqualNotice, so notices are compared by the buttons that
  // are left.
  buttons.removeIf([&](const MessageRequest::Button& button) { return disabled.contains(button.answer); });
  const auto request = std::make_shared<MessageRequest>();
  // The shared pointers own the request. Without this, QML's garbage collection might delete it as
  // well.
  QQmlEngine::setObjectOwnership(request.get(), QQmlEngine::CppOwnership);
  request->kind = kind;
  request->title = title;
  request->message = message;
  request->buttons = std::move(buttons);
  request->disabledActions = disabled;

  MessageBox* self = Inst();
  if (!self) {
    qWarning() << "There is no place for the dialog" << title;
    // Callers chain OnResult to what they get, so they need a request even when it can't be shown.
    return request;
  }
  // The search has to come before the push, or the request would find itself. The caller may thus
  // get a request that others hold too.
  if (const IRequest same = self->EqualNotice(*request)) return same;
  self->queue.push_back(request);
  // With a size of 1 nothing stands before it. Otherwise it waits until Remove has cleared the
  // ones ahead.
  if (self->queue.size() == 1) self->ShowHead();
  return request;
}

// A question is never one: two of the same words may be about different things.
MessageBox::IRequest MessageBox::EqualNotice(const MessageRequest& request) const {
  const auto isEqual = [&](const IRequest& known) {
    return known->kind == request.kind && known->title == request.title && known->message == request.message &&
           known->buttons == request.buttons;
  };
  const auto found = std::ranges::find_if(queue, isEqual);
  // The count is taken after disabled buttons are gone, so a question reduced to one button is
  // treated as a notice.
  return request.buttons.size() > 1 || found == queue.end() ? nullptr : *found;
}

void MessageBox::Remove(const IRequest& request) {
  if (!request || !Inst()) return;
  // This must be asked before the erase, after which another request is at the front. Removing one
  // that only waits leaves the view alone.
  const bool wasOnScreen = request == OnScreen();
  std::erase(Inst()->queue, request);
  if (wasOnScreen) Inst()->ShowHead();
}

void MessageBox::Replace(IRequest& held, IRequest next) {
  // If Queue gave back the notice that is already held, removing it would withdraw what was just
  // asked for. Otherwise held already points to the new request by the time the old one is
  // removed.
  if (held != next) Remove(std::exchange(held, std::move(next)));
}

void MessageBox::RenewSwitches(QList<MessageRequest::Button>& buttons) {
  for (MessageRequest::Button& button : buttons) {
    // Switches are known by their answer and replaced whole, with the current state. Other buttons
    // stay as they are.
    if (button.answer == BACKGROUNDSOUND) button = MusicSwitch();
    if (button.answer == EFFECTSOUND) button = EffectsSwitch();
  }
}

MessageBox::IRequest MessageBox::OnScreen() { return Inst() && !Inst()->queue.empty() ? Inst()->queue.front() : nullptr; }

QQmlComponent* MessageBox::TemplateOf(MessageKind kind) const {
  const auto found = templates.find(kind);
  // A kind without an entry, or with an empty one, gets the standard template.
  return found != templates.end() && found->second ? found->second.Get() : standardTemplate;
}

void MessageBox::ShowHead() {
  // The view of the previous head goes first, also when nothing follows it.
  Destroy(view);
  isShown = !queue.empty();
  if (queue.empty()) return;

  // This is a copy, not a reference: Remove below erases the element from the queue while the
  // request is still in use.
  const IRequest request = queue.front();
  view = Scenes::Get().Make(TemplateOf(request->kind), Item(), {{"request", QVariant::fromValue(request.get())}});
  // Remove calls ShowHead again, so a dialog whose view can't be made is skipped and doesn't block
  // those behind it. This ends with a view or an empty queue.
  if (!view) return Remove(request);
  // The view is freed a little after it has closed, and reads its request until then.
  connect(view, &QObject::destroyed, [request] {});
}
