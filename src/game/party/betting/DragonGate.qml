import QtQuick
import Darts.Ui
import Darts.Game

// Dragon Gate: the posts are thrown.
BettingLayout {
  bets: dragon.bets
  infoLines: [Texts.dragonGateInfo1, Texts.dragonGateInfo2, Texts.dragonGateInfo3]
  onInfoTapped: dragon.Cls_Info()
  game: GamePartyDragonGate {
    id: dragon
  }
}
