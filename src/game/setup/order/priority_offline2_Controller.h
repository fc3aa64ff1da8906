#pragma once
#include "engine/Script.h"

// The throwing order before the first dart: a coin draws it, or a finger swaps two players. The order itself is GameMGR's.
class priority_offline2_Controller : public Script {
  Q_OBJECT
  QML_NAMED_ELEMENT(ThrowOrderController)
  STATE(priority_offline2_Controller, QVariantList, players);  // in seat order, as Seats::Shown gives them
  STATE(priority_offline2_Controller, bool, isTeams);
  STATE(priority_offline2_Controller, bool, isOnline);   // the room settles order and start; the screen only shows them
  STATE(priority_offline2_Controller, bool, isTossing);  // `players` still has the order from before

public:
  static constexpr double tossSeconds = 1.5;

  Q_INVOKABLE void OrderGamePlayer();
  Q_INVOKABLE bool SwitchGamePlayer(int sourceIndex, int targetIndex);
  Q_INVOKABLE void StartGame();
  Q_INVOKABLE void DoBack();

  void OnToss(bool isChange);  // shows the toss that has led to GameMGR's order, whoever made it

signals:
  void tossed(int firstSeat, bool isTail, int milliseconds);  // tail: the order has changed

protected:
  void Start() override;

private:
  static void HandOverFirstThrow();
  void UpdateDataToUI();
  Steps WaitAnimationEnd();
};
