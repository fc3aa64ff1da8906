#pragma once
#include "engine/Script.h"
#include "shell/dialogs/MessageBox.h"

// The word filter of a field for a name: a text with a listed word in it is emptied, and a warning says why.
class GoBehaviourScript : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QQuickItem*, inputField) = nullptr;  // has a `text`

public:
  ~GoBehaviourScript() override { MessageBox::Remove(msgBox_ble_Dock); }

  Q_INVOKABLE void inputChangedCallBack();  // ahead of the field's own handlers

signals:
  void warningClosed();  // the field takes the cursor back

private:
  void OnValueChanged(const QString& text);
  void CloseMessageBox();

  std::optional<QStringList> SentWords;  // read when the first letter is typed
  MessageBox::IRequest msgBox_ble_Dock;
};
