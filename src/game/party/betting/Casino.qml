import QtQuick
import Darts.Ui
import Darts.Game

// Casino: a bet, and a gate that is drawn.
BettingLayout {
  id: scene
  property alias isPlain: casino.isPlainCasino
  bets: casino.bets
  hasGlitter: !isPlain
  infoLines: [Texts.casinoInfo1, Texts.casinoInfo2, Texts.casinoInfo3]
  onInfoTapped: casino.Cls_Info()
  game: GamePartyDragonGateA {
    id: casino
  }
  shows: BetPanel {
    screen: scene.screen
    bets: scene.bets
    lampShare: scene.lampShare
    onChipsAsked: count => casino.PlaceChipsUpTo(count)
    onConfirmed: casino.OnVydGoldOk()
  }
}
