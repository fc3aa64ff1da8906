import QtQuick
import Darts.Ui
import Darts.Board
import Darts.Game.Presentation

// For a developer who plays online without a board: the drawn one takes the lamp's place, with his score in a corner.
Rectangle {
  id: pad
  required property var modelData  // the GameScreen
  readonly property GameScreenState screen: modelData.screen
  readonly property SideState side: screen.sides[screen.throwingSide]
  readonly property rect place: Theme.lampPlace(modelData.lampShare, Theme.lampSize)
  x: place.x
  y: place.y
  width: place.width
  height: place.height
  radius: width / 2  // around it lies the background
  color: Theme.arena

  QuorScoreboard_Panel {
    id: panel
  }
  TouchBoard {
    objectName: "touchBoard"
    anchors.fill: parent
    player: Theme.players[pad.side.color]
    targets: pad.screen.litFields
    onThrown: field => panel.PressOK(field)
  }
  Figures {
    anchors.right: parent.right
    anchors.bottom: parent.bottom
    text: pad.side.score
    room: 0.15 * pad.width
    color: Theme.players[pad.side.color]
  }
}
