import QtQuick
import Darts.Ui
import Darts.Game.Framework

// The scene after a local game.
RankingView {
  gameName: result.title
  blocks: result.blocks
  winners: result.winners
  winnerColor: result.winnerColor
  action: result.hasNextLeg ? Texts.next : result.canPlayAgain ? Texts.playAgain : ""
  shareText: [Texts.screenshot, Texts.screenshotSaved, Texts.screenshotLost][result.shot]
  onWentOn: result.DoUIOK()
  onLeaveAsked: result.DoUIBack()
  onShareAsked: result.DoShare()

  GameRankingController {
    id: result
  }
}
