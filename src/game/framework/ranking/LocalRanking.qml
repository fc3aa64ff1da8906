import QtQuick
import Darts.Ui
import Darts.Game.Framework

// The ranking of a local game. A game's own view is one of these with children, or anything with a GameRankingController.
RankingView {
  id: ranking
  readonly property GameRankingController result: GameRankingController {
  }
  readonly property LeaveMatch question: LeaveMatch {
    parent: ranking
    isAsked: ranking.result.isAskingToLeave
    onAnswered: leaves => ranking.result.AnswerLeave(leaves)
  }
  gameName: result.title
  blocks: result.blocks
  winners: result.winners
  nobody: result.isLeft ? Texts.legLeft : Texts.drawn
  winnerColor: result.winnerColor
  follows: !result.isLeft
  action: result.hasNextLeg ? Texts.nextStep : result.canPlayAgain ? Texts.playAgain : ""
  shareText: [Texts.screenshot, Texts.screenshotSaved, Texts.screenshotLost][result.shot]
  onWentOn: result.DoUIOK()
  onLeaveAsked: result.DoUIBack()
  onShareAsked: result.DoShare()
}
