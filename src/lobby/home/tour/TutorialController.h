#pragma once
#include "engine/Script.h"

// Steps through the hints of a tour: the first waits for Next, the others follow by themselves. A tour is shown only once.
class TutorialController : public Script {
  Q_OBJECT
  QML_ELEMENT
  FIELD(QString, toturialKey) = "toturial_1_1";
  FIELD(int, hintCount) = 0;
  Q_PROPERTY(double switchTime MEMBER SwitchTime CONSTANT)
  STATE(TutorialController, bool, isOn);
  STATE(TutorialController, bool, isStart);  // the hints follow by themselves
  STATE(TutorialController, int, showIndex);
  STATE(TutorialController, QVariantList, faces);  // name and photo of each player of the next game

public:
  Q_INVOKABLE void Show();
  Q_INVOKABLE void Next();
  Q_INVOKABLE void Re(int index);
  Q_INVOKABLE void ClickSkip();  // for good

protected:
  void Wake() override;
  void Start() override;

private:
  void ShowHint(int index);

  double SwitchTime = 6;
};
