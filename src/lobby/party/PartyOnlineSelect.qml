import QtQuick
import Darts.Account
import Darts.Lobby

OnlinePick {
  id: pick
  games: choice.games
  chosen: choice.chosen
  isBullOff: !choice.hasBull
  isBull2550: choice.isBull2550
  onPicked: index => choice.SelectGame(index)
  onBullPicked: is2550 => choice.SelectBull(is2550)
  onRulesAsked: choice.ShowRules()
  onWentOn: choice.Next()
  onWentBack: choice.DoBack()

  OnlineGameSelector {
    id: choice
    onSignInAsked: signIn.open(0)
  }
  PartySignIn {
    id: signIn
    parent: pick
    z: 1
    anchors.fill: parent
  }
}
