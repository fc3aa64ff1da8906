#pragma once
#include "engine/Script.h"
#include "shell/GlobalData.h"

// The options of the whole app. Each works at once; only Save keeps them.
class Setting : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(Setting, int, switchSeconds);  // 0: by the button
  STATE(Setting, bool, isLastSwitch);
  STATE(Setting, int, roundLimit);  // 0: none
  STATE(Setting, int, robotLevel);  // 1 to 5
  STATE(Setting, bool, isBull50);
  STATE(Setting, bool, hasStrokes);  // for Cricket's marks
  STATE(Setting, int, language);
  STATE(Setting, bool, isDeveloperMode);
  STATE(Setting, bool, hasServer);
  STATE(Setting, bool, hasAccount);
  STATE(Setting, bool, hasSupport);
  STATE(Setting, bool, hasHomeScreen);                       // of the phone
  STATE(Setting, QString, boardName);                        // empty while none is connected
  Q_PROPERTY(QStringList languages READ Languages CONSTANT)  // each in its own words

public:
  static QStringList Languages();

  Q_INVOKABLE void StepSwitchRoundMode(int direction);
  Q_INVOKABLE void StepRoundLimit(int direction);  // above the highest comes none
  Q_INVOKABLE void StepIMatchLevel(int direction);
  Q_INVOKABLE void SetBull(bool counts50);
  Q_INVOKABLE void SetCricketDisplay(bool strokes);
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

protected:
  void Start() override;

private:
  struct Choices {
    GlobalValues::Swtich_Round_Mode switchMode = GlobalValues::Swtich_Round_Mode::ButtonMode;
    GlobalValues::Round_Limit roundLimit = GlobalValues::Round_Limit::Twenty;
    GlobalValues::Cricket_Display cricketDisplay = GlobalValues::Cricket_Display::CircleStyle;
    GlobalValues::In_Bull_Score bull = GlobalValues::In_Bull_Score::Bull5050;
    GlobalValues::I_Match_Level matchLevel = GlobalValues::I_Match_Level::None;
  };

  void ReadChoices();
  void Apply();
  void WriteRecord() const;

  Choices choices;
};
