import QtQuick
import Darts.Game.Presentation

// The end of a game.
WinnerShow {
  id: panel
  required property GameScreenState screen
  visible: screen.isWinnerShown
  player: screen.players[screen.winner]?.color ?? 0
  winners: screen.isDraw ? [] : Array.from(screen.players).filter(other => other.color === panel.player)
}
