import QtQuick
import Darts.Ui
import Darts.Game

// The result panel once more, now with the ways on.
SoccerResult {
  objectName: "ranking"
  sides: ranking.blocks[0]?.details.sides ?? []
  blocks: ranking.blocks
  action: ranking.hasNextLeg ? Texts.next : ranking.canPlayAgain ? Texts.playAgain : ""
  hasBack: true
  onWentOn: ranking.DoUIOK()
  onLeaveAsked: ranking.DoUIBack()

  GameRankingController {
    id: ranking
  }
}
