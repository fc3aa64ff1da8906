import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The end of a game. Who plays alone has beaten nobody: the lamp names the game.
WinnerShow {
  id: panel
  required property GameScreenState screen
  readonly property bool isAlone: screen.sideCount === 1
  readonly property string name: GameWords.name(screen)
  readonly property string average: isAlone ? GameWords.average(screen, screen.sides[0]) : ""
  readonly property var darts: isAlone ? screen.winnerNote.match(/^(\d+)\s*(.*)/) : null  // in 01, how many he has needed
  visible: screen.isWinnerShown
  winners: Array.from(screen.winners, index => screen.players[index])
  isDraw: screen.isDraw
  verb: isAlone ? name : winners.length > 1 ? Texts.teamWins : Texts.wins
  hit: screen.lastField
  figure: darts?.[1] ?? screen.winnerFigure.replace(/^[SD]-B$/, "BULL")
  note: GameWords.line(isAlone ? [darts?.[2] ?? screen.winnerNote, (average + " ").startsWith(screen.winnerNote + " ") ? "" : average] : [name, screen.winnerNote])
}
