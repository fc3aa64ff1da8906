#pragma once
#include <QUuid>
#include "game/setup/order/ThrowOrderBase.h"

namespace Data {
class IPartyStatus;
class IPriority;
}  // namespace Data

// The throwing order of a party. The coin shows each order that the engine announces, whoever has drawn it, and the screen
// follows into the game, whoever starts it. Online the phone of the party's first player does both, by itself.
class PriorityDoneHandler : public ThrowOrderBase {
  Q_OBJECT
  QML_ELEMENT
  FIELD(bool, autoStartGame) = false;  // it tosses at once, and starts the game a moment after the coin has landed

public:
  void OrderGamePlayer() override;
  void StartGame() override;
  void DoBack() override;

protected:
  void Start() override;
  void UpdateDataToUI() override;

private:
  void OnPriority(const std::shared_ptr<Data::IPriority>& supplied);
  void OnOrderChanged(const QList<QUuid>& order);
  Steps FollowIntoGame();
  void EnterGame();

  std::shared_ptr<Data::IPriority> priority;
  std::shared_ptr<Data::IPartyStatus> status;
  bool isTossAsked = false;  // and not yet announced
  bool isLeft = false;
};
