#pragma once
#include <QQmlComponent>
#include <deque>
#include "engine/Script.h"
#include "shell/dialogs/MessageRequest.h"

// The one way that dialogs reach the user: one at a time, in the order they were asked for, over every screen. Who has the
// same to say as a notice that is shown or waits gets that one.
//   MessageBox::ShowSubmit(title, text, yes, no)->OnResult(this, [this](MessageBoxResult answer) { ... });
class MessageBox : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(MessageBox);
  FIELD(QQmlComponent*, standardTemplate) = nullptr;
  STATE(MessageBox, bool, isShown);

public:
  using IRequest = std::shared_ptr<MessageRequest>;
  using Disabled = QList<MessageBoxResult>;

  // Answered with CONFIRM.
  static IRequest ShowWarning(const QString& title, const QString& message, const Disabled& disabled = {});
  static IRequest ShowSystemInfo(const QString& title, const QString& message, const Disabled& disabled = {});
  static IRequest ShowGameInfo(const QString& title, const QString& message, const Disabled& disabled = {});
  static IRequest ShowConfirm(const QString& title, const QString& message, const QString& confirm, const Disabled& disabled = {},
                              bool leadsOut = false);
  static IRequest ShowConfirmEx(const QString& title, const QString& message, const QString& confirm,
                                const Disabled& disabled = {}, bool leadsOut = false);

  // CONFIRM. Where the phone can, a second button opens its Wi-Fi settings while there is no network.
  static IRequest ShowNoConnection(const QString& title, const QString& message);

  // SUBMIT or CANCEL.
  static IRequest ShowSubmit(const QString& title, const QString& message, const QString& submit, const QString& cancel,
                             const Disabled& disabled = {});
  // CANCEL, which stays and comes first, or SUBMIT.
  static IRequest ShowLeave(const QString& title, const QString& message, const QString& stay, const QString& leave);
  static IRequest ShowLeaveGame();  // the question before a running game ends
  // SUBMIT or EXITGAME.
  static IRequest ShowBleDisconnectAndLog(const QString& title, const QString& message, const QString& submit,
                                          const QString& exit, const Disabled& disabled = {});
  // SCAN_MODE_A, SCAN_MODE_B, SCAN_MODE_D or CANCEL.
  static IRequest ShowBleScanMode(const QString& title, const QString& message, const QString& scan_a, const QString& scan_b,
                                  const QString& scan_d, const Disabled& disabled = {});
  // USE, CAMERA, ALBUM, DELETE or CANCEL.
  static IRequest ShowEdit(const QString& title, const Disabled& disabled = {});
  // RESUME, BACKONEDART, GAMEDATA, OPENSETTING, EXCAHNGEPLAYER, BACKGROUNDSOUND, EFFECTSOUND or EXITGAME.
  static IRequest ShowOptions(const QString& title, Disabled disabled = {});
  // BACKGROUNDSOUND, EFFECTSOUND or HIDE.
  static IRequest ShowVolume(const QString& title, const Disabled& disabled = {});

  static void Remove(const IRequest& request);         // withdraws it, without an answer; none or an old one changes nothing
  static void Replace(IRequest& held, IRequest next);  // withdraws the one that was held, unless both are the same notice
  static IRequest OnScreen();                          // or none
  static void RenewSwitches(QList<MessageRequest::Button>& buttons);

  // Two entries of the options that a game shows or hides. They stay that way.
  bool OpenSetting_inOption = false;
  bool ExChangePlayer_inOption = false;

private:
  static IRequest Queue(MessageKind kind, const QString& title, const QString& message, QList<MessageRequest::Button> buttons,
                        const Disabled& disabled);
  IRequest EqualNotice(const MessageRequest& request) const;  // that is shown or waits; or none
  void ShowHead();
  QQmlComponent* TemplateOf(MessageKind kind) const;

  friend class MessageTemplate;
  std::map<MessageKind, Ref<QQmlComponent>> templates;
  std::deque<IRequest> queue;
  Ref<QQuickItem> view;
};
