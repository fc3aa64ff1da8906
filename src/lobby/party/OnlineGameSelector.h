#pragma once
#include "engine/Script.h"

// The choice of an online game on the party path. What it shows is what GlobalData has.
class OnlineGameSelector : public Script {
  Q_OBJECT
  QML_ELEMENT
  STATE(OnlineGameSelector, QVariantList, games);  // in the order of onlinePresets
  STATE(OnlineGameSelector, int, chosen);
  STATE(OnlineGameSelector, bool, hasBull);
  STATE(OnlineGameSelector, bool, isBull2550);

public:
  Q_INVOKABLE void SelectGame(int index);  // with bull 50/50
  Q_INVOKABLE void SelectBull(bool is2550);
  Q_INVOKABLE void ShowRules();
  Q_INVOKABLE void Next();
  Q_INVOKABLE void DoBack();

signals:
  void signInAsked();  // for slot 0

protected:
  void Wake() override;
  void Start() override;

private:
  void TellRefusal();
};
