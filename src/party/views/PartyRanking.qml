import QtQuick
import Darts.Ui
import Darts.Game
import Darts.Party

// The scene after a party game.
RankingView {
  gameName: result.title
  blocks: result.blocks
  winners: result.winners
  winnerColor: result.winnerColor
  nobody: result.isDraw ? Texts.drawn : Texts.legLeft
  follows: true
  action: result.isLeg ? Texts.nextStep : Texts.newGame
  onWentOn: result.Leave()
  readonly property GameRankingHandler result: GameRankingHandler {
  }
}
