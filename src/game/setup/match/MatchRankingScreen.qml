import QtQuick
import Darts.Game.Setup

// The screen between the legs of a match, and after its last.
MatchRankingView {
  required property MatchRankingController match
  sides: match.sides
  legs: match.legs
  isWon: match.isWon
  isWinnerShown: match.isWinnerShown
  onWentOn: match.ToNextGame()
  onPlayAgainAsked: match.DoPlayAgain()
  onWentBack: match.ToGameSelect()
  onHomeAsked: match.ToMain()
}
