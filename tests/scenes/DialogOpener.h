#pragma once
#include "engine/Script.h"
#include "shell/dialogs/MessageRequest.h"

// Opens each kind of box with texts that the app uses for it.
class DialogOpener : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(DialogOpener, QString, answer);

public:
  Q_INVOKABLE void Open(int kind);
  Q_INVOKABLE void Speak(int languageId);
  Q_INVOKABLE void OpenLog();
};
