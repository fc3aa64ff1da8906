import QtQuick
import Darts.Ui
import Darts.Game

// The thrower's lamp as a window on a sub-game. Its foot asks for a dart once darts count.
DrinkLamp {
  required property GameDrink game
  readonly property GameScreenState screen: game.screen
  readonly property SideState side: screen.sides[screen.throwingSide]
  readonly property bool isOpen: !screen.areDartsHeld && !screen.isNextPlayerShown && !screen.isTurnOver
  readonly property GamePresentation presentation: GamePresentation {
  }
  color: Theme.players[side.color]
  name: side.name
  foot: isOpen ? Texts.throwNow : ""
  lit: screen.litFields
  hit: presentation.ring.hit
}
