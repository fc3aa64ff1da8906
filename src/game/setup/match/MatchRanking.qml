import QtQuick
import Darts.Game.Setup

// The scene between the legs of a local match, and after its last.
MatchRankingView {
  sides: match.sides
  legs: match.legs
  isWon: match.isWon
  isWinnerShown: match.isWinnerShown
  onWentOn: match.ToNextGame()
  onPlayAgainAsked: match.DoPlayAgain()
  onWentBack: match.ToGameSelect()
  onHomeAsked: match.ToMain()

  MatchRankingController {
    id: match
  }
}
