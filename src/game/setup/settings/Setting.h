#pragma once
#include "engine/Script.h"
#include "shell/GlobalGameSetting.h"

// The settings. A changed option works at once; only Save keeps it.
class Setting : public Script {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(GlobalGameSetting options READ Options WRITE SetOptions NOTIFY OptionsChanged)
  STATE(Setting, int, language);
  STATE(Setting, bool, isDeveloperMode);
  STATE(Setting, bool, hasServer);
  STATE(Setting, bool, hasAccount);
  STATE(Setting, bool, hasSupport);
  STATE(Setting, bool, hasHomeScreen);                       // of the phone
  STATE(Setting, bool, comesFromTerms);                      // which the app's tab leads to
  STATE(Setting, QString, boardName);                        // empty while none is connected
  Q_PROPERTY(QStringList languages READ Languages CONSTANT)  // each in its own words

public:
  static QStringList Languages();

  static GlobalGameSetting Options() { return GlobalGameSetting::Get(); }
  void SetOptions(const GlobalGameSetting& changed);

  Q_INVOKABLE void StepSwitchRoundMode(int direction);
  Q_INVOKABLE void StepRoundLimit(int direction);  // above the highest comes none
  Q_INVOKABLE void SetLanguageByID(int id);
  Q_INVOKABLE void DoDevMode();

  Q_INVOKABLE void DoSave();
  Q_INVOKABLE void DoDefault();
  Q_INVOKABLE void DoShowVolume();
  Q_INVOKABLE void DoShowTerms();
  Q_INVOKABLE void DoShowBoards();
  Q_INVOKABLE void OnOpenPanelIssus();
  Q_INVOKABLE void ToBluetoothDartTarget();
  Q_INVOKABLE void DoLogout();
  Q_INVOKABLE void DoHome();
  Q_INVOKABLE void DoBack();

signals:
  void OptionsChanged();

protected:
  void Start() override;

private:
  static inline bool areTermsOpen = false;
};
