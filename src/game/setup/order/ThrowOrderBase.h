#pragma once
#include "engine/Script.h"

// What runs a ThrowOrderScreen: the coin's time and sounds, and the board's keys. The order itself is somebody else's.
class ThrowOrderBase : public Script {
  Q_OBJECT
  QML_ELEMENT
  QML_UNCREATABLE("a base class")
  STATE(ThrowOrderBase, QVariantList, players);  // in seat order, as Seats::Shown gives them
  STATE(ThrowOrderBase, bool, isTeams);
  STATE(ThrowOrderBase, bool, isOnline);      // the room settles order and start; the screen only shows them
  STATE(ThrowOrderBase, bool, isTossing);     // `players` still has the order from before
  STATE(ThrowOrderBase, QString, gameOfAll);  // where all throw at once there is no coin: the lamp has the game's name

public:
  static constexpr double tossSeconds = 1.5;

  Q_INVOKABLE virtual void OrderGamePlayer() = 0;
  Q_INVOKABLE virtual void StartGame() = 0;
  Q_INVOKABLE virtual void DoBack() = 0;

signals:
  void tossed(int firstSeat, bool isTail, int milliseconds);  // tail: the order has changed

protected:
  void Start() override;
  void ShowToss(int firstSeat, bool isTail);  // the names move when the coin has landed
  virtual void UpdateDataToUI() = 0;

private:
  Steps WaitAnimationEnd();
};
