#pragma once
#include <QtQml/qqmlregistration.h>
#include <QObject>
#include <functional>
#include "engine/Ref.h"

// QML reads them as Messages.RESUME and Messages.Volume.
namespace Messages {
Q_NAMESPACE
QML_ELEMENT

enum class MessageBoxResult {
  HIDE,
  SUBMIT,
  CANCEL,
  USE,
  DELETE,
  CAMERA,
  ALBUM,
  CONFIRM,
  EXITGAME,
  RESUME,
  BACKONEDART,
  GAMEDATA,
  SETTING,
  BACKGROUNDSOUND,
  EFFECTSOUND,
  OPENSETTING,
  EXCAHNGEPLAYER,
  SCAN_MODE_A,
  SCAN_MODE_B,
  SCAN_MODE_C,
  SCAN_MODE_D,
};
Q_ENUM_NS(MessageBoxResult)

enum class MessageKind {
  Warning,
  SystemInfo,
  GameInfo,
  Confirm,
  ConfirmEx,
  Submit,
  BleDisconnect,
  BleScanMode,
  Edit,
  Options,
  Volume
};
Q_ENUM_NS(MessageKind)
}  // namespace Messages

using Messages::MessageBoxResult;
using Messages::MessageKind;

// One box that was asked for: what its template shows, and who waits for the answer.
class MessageRequest : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("MessageBox makes them")
  Q_PROPERTY(QString title MEMBER title CONSTANT)
  Q_PROPERTY(QString message MEMBER message NOTIFY messageChanged)
  Q_PROPERTY(QStringList labels READ Labels CONSTANT)              // of the buttons, the likeliest first
  Q_PROPERTY(QStringList states READ States NOTIFY statesChanged)  // of those that are switches, such as "On"
  Q_PROPERTY(QStringList names READ Names CONSTANT)                // of their answers, such as "SUBMIT"
  Q_PROPERTY(bool onlyInforms READ OnlyInforms CONSTANT)

public:
  using Handler = std::function<void(MessageBoxResult)>;
  struct Button {
    MessageBoxResult answer;
    QString label;
    bool leadsOut = false;  // it opens a page outside the app, which takes a finger
    QString state = {};     // of a switch
    bool operator==(const Button&) const = default;
  };

  // Handlers run in the order they were added, after the box has closed, and only while their owner lives.
  void OnResult(QObject* owner, Handler handler) { handlers.push_back({owner, std::move(handler)}); }

  QStringList Labels() const;
  QStringList States() const;
  QStringList Names() const;
  Q_INVOKABLE bool Offers(Messages::MessageBoxResult answer) const { return !disabledActions.contains(answer); }

  // The answer that only closes the box, if it has one: what the board's back and the phone's back key give.
  std::optional<MessageBoxResult> ClosingAnswer() const;
  // There is nothing to choose, so OK closes it too.
  bool OnlyInforms() const { return ClosingAnswer() == MessageBoxResult::CONFIRM; }

  void SetMessage(const QString& text);  // also while the box is on the screen

  // A click on a button. It counts only while this box is on the screen. A switch leaves that open, and shows how it stands.
  Q_INVOKABLE void DoAction(Messages::MessageBoxResult answer);
  Q_INVOKABLE void Press(int button);

  MessageKind kind = MessageKind::Warning;
  QString title;
  QString message;
  QList<Button> buttons;
  QList<MessageBoxResult> disabledActions;

signals:
  void messageChanged();
  void statesChanged();

private:
  struct Subscriber {
    Ref<QObject> owner;
    Handler handler;
  };
  std::vector<Subscriber> handlers;
};
