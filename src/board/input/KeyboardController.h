#pragma once
#include "engine/Script.h"

class MessageRequest;

// The key-pad is a keyboard that types two letters for each key of the board.
class KeyboardController : public Script {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(KeyboardController);

public:
  void OnKey(const QString& keycode);  // one letter, as the phone numbers them: "29" is A
  void OnKey2(const QString& code);    // both letters at once

  // Nothing in the app calls this.
  void _ToReceive(const QString& keycode);  // a whole key as one decimal code, while a party game runs

private:
  void Start() override;
  void TellOfStuckSegment();
  bool eventFilter(QObject* window, QEvent* event) override;

  QString StrKey;  // a letter that waits for its partner
  std::shared_ptr<MessageRequest> stuckBox;
};
