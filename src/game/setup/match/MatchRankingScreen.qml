import QtQuick
import Darts.Game.Setup

// The screen between the legs of a match, and after its last.
MatchRankingView {
  id: ranking
  required property MatchRankingController match
  readonly property LeaveMatch question: LeaveMatch {
    parent: ranking
    isAsked: ranking.match.isAskingToLeave
    onAnswered: leaves => ranking.match.AnswerLeave(leaves)
  }
  sides: match.sides
  legs: match.legs
  isWon: match.isWon
  isWinnerShown: match.isWinnerShown
  onWentOn: match.ToNextGame()
  onPlayAgainAsked: match.DoPlayAgain()
  onWentBack: match.DoBack()
  onHomeAsked: match.ToMain()
}
