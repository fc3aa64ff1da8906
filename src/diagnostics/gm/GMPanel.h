#pragma once
#include "board/input/TesterServices.h"
#include "shell/log/LogPages.h"
#include "shell/widgets/EnableGMTool.h"

// The testers' panel, which lies over every screen once the GM tool is unlocked. Its log is that of the keys and turns.
class GMPanel : public LogPages, private GMToolListener, private TesterPanel {
  Q_OBJECT
  QML_ELEMENT
  INSTANCE(GMPanel);
  STATE(GMPanel, bool, isEnable);
  STATE(GMPanel, bool, isShown);
  STATE(GMPanel, bool, isButtonSeen);
  STATE(GMPanel, bool, isInGame);
  STATE(GMPanel, bool, isBasketball);
  STATE(GMPanel, int, area);  // an IArea
  STATE(GMPanel, bool, isDock);
  STATE(GMPanel, bool, hasP2AI);  // the game that runs has a computer player
  STATE(GMPanel, bool, isUseP2AI);
  Q_PROPERTY(QVariantList tools READ Tools CONSTANT)  // of {scene, name, purpose}

public:
  void Show();
  Q_INVOKABLE void Hide();
  Q_INVOKABLE void GMBtnShowHide() { isShown ? Hide() : Show(); }

  Q_INVOKABLE void SelectArea(int ring);
  Q_INVOKABLE void SetDock(bool isOn);
  Q_INVOKABLE void Do_Hit(const QString& value);
  Q_INVOKABLE void DoOpenP2AI();
  void TestMissOKKeys(const QString& first, const QString& second);

  void SelectDevice(bool basketball);

  static QVariantList Tools();
  Q_INVOKABLE void OpenTool(const QString& scene);
  bool HasOpenedTool() const { return wayBack; }
  void LeaveTool() override;  // back to the panel

  Q_INVOKABLE void SetShowLog(bool isShowLog) { SetOnView(isShowLog); }
  Q_INVOKABLE void DoLockLog();
  void DoDebugLogPage_Next() override;

private:
  void Wake() override;
  void OnUnlocked() override;
  bool TakeEscape() override;
  void ShowLog(const QString& text) override;
  int FirstPageNumber() const override { return 0; }

  void ShowP2AI();

  int btnHideCount = 0;
  void (*wayBack)() = nullptr;
};
