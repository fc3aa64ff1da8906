#pragma once
#include "engine/Script.h"
#include "engine/media/Pictures.h"

// The notice of the app that follows this one. It is shown once in a visit of the home screen, as soon as there is a network,
// a store page to go to, and the picture that the content server has for the user's language.
class ActionToVuradir2 : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(ActionToVuradir2, QUrl, picture);  // empty while the notice isn't shown

public:
  Q_INVOKABLE void DoOK();
  Q_INVOKABLE void DoCancel() { picture = QUrl(); }

protected:
  void Start() override;

private:
  void Check();

  bool isShowed = false;
  HeldPicture held;
  QPropertyNotifier networkChanges;
};
