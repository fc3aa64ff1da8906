import QtQuick
import Darts.Ui
import Darts.Game

// Before each game of a drinking series.
Item {
  id: scene
  objectName: "drinkBetween"

  DrinkResultController {
    id: series
  }
  DrinkDraw {
    anchors.fill: parent
    visible: series.mode === DrinkResultController.RANDOM
    back: "×"
    names: series.names
    number: series.number
    rounds: series.rounds
    stake: series.stake
    sides: series.sides
    canGoOn: series.canGoOn
    onWentOn: series.DoNextClick()
    onWentBack: series.isAskingToLeave = true
  }
  DrinkResult {
    anchors.fill: parent
    visible: series.mode === DrinkResultController.RESULT
    back: "×"
    rows: series.rows
    pourDelay: 0.4
    onWentBack: series.isAskingToLeave = true
  }
  StartShow {
    objectName: "startShow"
    visible: series.mode === DrinkResultController.START
    title: SeatWords.breakable(series.title)
    players: Array.from(series.sides).reduce((all, side) => all.concat(Array.from(side.players, player => [player.name, "", Theme.players[side.color], player.photo])), [])
    onTapped: series.Draw()
  }
  DialogBox {
    objectName: "leaveSeries"
    visible: series.isAskingToLeave
    title: Texts.leaveSeries
    text: Texts.seriesEndsHere
    answers: [Texts.notNow, Texts.leaveOnlineGame]
    names: ["CANCEL", "SUBMIT"]
    onAnswered: index => index ? series.Leave() : series.isAskingToLeave = false
  }
}
