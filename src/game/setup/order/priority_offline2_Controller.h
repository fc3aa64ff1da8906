#pragma once
#include "game/setup/order/ThrowOrderBase.h"

// The throwing order before the first dart: a coin draws it, or a finger swaps two players. The order itself is GameMGR's.
class priority_offline2_Controller : public ThrowOrderBase {
  Q_OBJECT
  QML_NAMED_ELEMENT(ThrowOrderController)

public:
  void OrderGamePlayer() override;
  Q_INVOKABLE bool SwitchGamePlayer(int sourceIndex, int targetIndex);
  void StartGame() override;
  void DoBack() override;

  void OnSeatsChanged();       // partners come and go until the first dart
  void OnToss(bool isChange);  // shows the toss that has led to GameMGR's order, whoever made it

protected:
  void Start() override;
  void UpdateDataToUI() override;

private:
  static void HandOverFirstThrow();
};
