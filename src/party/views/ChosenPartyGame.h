/*
 * Picks the layout of the game scene from the type of game and whether the score is entered by
 * hand.
 */
#pragma once
#include <QQmlEngine>
#include "party/protocol/AwardHandler.h"
#include "shell/GlobalData.h"

// Tells the party's game scene which layout it needs.
class ChosenPartyGame : public QObject {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(Layout layout READ GetLayout CONSTANT)

public:
  enum Layout { ZeroOne, Cricket, CountUp, BullHunter, ByHand, CricketByHand };
  Q_ENUM(Layout)

  static Layout GetLayout() {
    const GAME_TYPE type = AwardHandler::GetGameType();
    const bool isByHand = GlobalData::Get().IsScoreBoardMode();
    if (GameTypeHelper::IsCricket(type)) return isByHand ? CricketByHand : Cricket;
    if (isByHand) return ByHand;
    // The order counts: Cricket has its own layout by hand, the other games share ByHand, and
    // ZeroOne takes whatever type is left.
    return GameTypeHelper::IsCountUp(type) ? CountUp : GameTypeHelper::IsBullHunter(type) ? BullHunter : ZeroOne;
  }
};
