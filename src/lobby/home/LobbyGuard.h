#pragma once
#include "engine/Script.h"
#include "shell/dialogs/MessageBox.h"

// The gate between the home screen and play. Each check either opens the next screen or says what is missing.
// When it wakes it also settles which kind of device the app drives.
class LobbyGuard : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(LobbyGuard, bool, isHeron);

public:
  static bool IsHeronProductDevice();

  void DoBLECheckForZizOrav();
  void DoNetworkAndBLECheckForOnline();
  void DoNetworkCheckForOnline();

  bool isCanOnline = false;  // the last online check has passed

signals:
  void scoreBoardAsked();  // there is no board, and the user plays by hand instead

protected:
  void Wake() override;

private:
  void FindOutDevice();
  void WarnOfBoard();
  void CheckForOnline(bool isReady, int titleText, int messageText);

  MessageBox::IRequest warning;
  std::optional<double> preCheckBLETime;  // of the first check that found no board
  QPropertyNotifier linkChanges;
};
