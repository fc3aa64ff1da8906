import QtQuick
import Darts.Game.Presentation

// The end of a game.
WinnerShow {
  id: panel
  required property GameScreenState screen
  visible: screen.isWinnerShown
  player: screen.players[screen.winners[0]]?.color ?? 0
  winners: screen.isDraw ? [] : Array.from(screen.winners, index => screen.players[index])
}
