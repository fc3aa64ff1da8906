import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The darts of the turn, each spelled out below its short name, and then the way to finish. Unseen it follows none of them.
DartSlots {
  id: slots
  required property GameScreenState screen
  color: Theme.players[screen.sides[screen.throwingSide].color]
  thrown: visible ? screen.darts : []
  results: visible ? Array.from(screen.dartWords, (words, dart) => words === slots.screen.darts[dart] ? "" : words) : []
  resultSize: 0.85 * Theme.caption
  counting: screen.dartsCount
  aims: screen.aims
}
