#pragma once
#include <QHash>
#include "engine/Script.h"
#include "net/rooms/BeforeOnlineGame.h"
#include "shell/dialogs/MessageBox.h"

// Whether the others may see the user. No desktop asks him, so the app does, each account once in a run.
class CameraConsent : public Script, private BeforeOnlineGame {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(CameraConsent);

public:
  void Ask(std::function<void()> onYes);  // after an earlier answer: at once, or never
  void Withdraw();                        // an open question; it comes again the next time

private:
  void Wake() override;
  void Settle(std::function<void()> then) override;
  void Decide(std::function<void()> then);

  QHash<qint64, bool> answers;  // by the uid of who gave them
  MessageBox::IRequest question;
};
