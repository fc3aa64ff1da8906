#pragma once
#include "game/presentation/GameRunner.h"
#include "game/presentation/menu/GameData.h"
#include "shell/dialogs/MessageBox.h"

// The menu of a game, the question before leaving it, its rules, and what the phone's back key does there.
class WindowsButtonController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(GameRunner*, game) = nullptr;
  FIELD(GameData*, gameData) = nullptr;
  FIELD(bool, hasSetting) = false;  // the scene has a rule panel
  STATE(WindowsButtonController, bool, isSettingOpen);

public:
  ~WindowsButtonController() override { MessageBox::Remove(box); }

  Q_INVOKABLE void ShowOption();
  Q_INVOKABLE void ShowInfo();
  Q_INVOKABLE void ShowConfirmForExitGame();

protected:
  void Wake() override;

private:
  void OnAndroidBack();
  void WithdrawUndo();
  void OnAnswer(MessageBoxResult answer);
  Steps Undo();
  void CloseAll();

  MessageBox::IRequest box;  // the one that was opened last; it must not outlive the game
  QPropertyNotifier winnerWatch, undoWatch;
};
