import QtQuick
import Darts.Lobby

OnlinePick {
  games: choice.games
  chosen: choice.chosen
  hasBull: choice.hasBull
  isBullOff: choice.isBullOff
  hasRules: choice.hasRules
  isBull2550: choice.isBull2550
  isWaiting: choice.isWaiting
  onPicked: index => choice.SelectGame(index)
  onBullPicked: is2550 => choice.SelectBull(is2550)
  onRulesAsked: choice._ShowOnlineInfo()
  onWentOn: choice.DoNext()
  onWentBack: choice.DoBack()

  OnlineGameSelectController {
    id: choice
  }
}
