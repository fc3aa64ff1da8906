#pragma once
#include "engine/media/VideoPlayer.h"
#include "shell/dialogs/MessageBox.h"

// The start screen: the film, the location service that Bluetooth needs, then the server and the sign-in.
class Start2Controller : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(VideoPlayer*, player) = nullptr;
  STATE(Start2Controller, bool, isIntro);

public:
  ~Start2Controller() override { MessageBox::Remove(msgBox); }

protected:
  void Wake() override;
  void Start() override;

private:
  Steps StartWithLightRing();
  Steps StartUp();
  Steps PlayIntro();
  Steps WaitForLocation();
  Steps SignIn(double pause);
  void gotoGPSSetting();

  MessageBox::IRequest msgBox;
  bool isIntroGivenUp = false;
};
