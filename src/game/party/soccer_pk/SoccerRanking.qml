import QtQuick
import Darts.Ui
import Darts.Game

// The result panel once more, now with the ways on.
SoccerResult {
  objectName: "ranking"
  sides: ranking.blocks[0]?.details.sides ?? []
  blocks: ranking.blocks
  action: ranking.hasNextLeg ? Texts.nextStep : ranking.canPlayAgain ? Texts.playAgain : ""
  shareText: [Texts.screenshot, Texts.screenshotSaved, Texts.screenshotLost][ranking.shot]
  onWentOn: ranking.DoUIOK()
  onLeaveAsked: ranking.DoUIBack()
  onShareAsked: ranking.DoShare()

  GameRankingController {
    id: ranking
  }
}
