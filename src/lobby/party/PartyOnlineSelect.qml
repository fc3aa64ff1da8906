import QtQuick
import Darts.Lobby

OnlinePick {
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
  }
}
