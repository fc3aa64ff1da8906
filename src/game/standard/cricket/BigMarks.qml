pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Takes over the face of the lamp in which it stands, for the three marks of a turn with five or more.
Rectangle {
  id: face
  required property GameScreenState screen
  objectName: "bigMarks"
  visible: screen.bigMarks.length > 0
  anchors.fill: parent
  z: 2  // over the effect of the last dart
  radius: width / 2
  color: Theme.players[screen.sides[screen.throwingSide].color]

  Repeater {
    model: 3
    Mark {
      id: mark
      required property int index
      objectName: "bigMark" + index
      visible: index < face.screen.bigMarks.length
      x: (0.5 + 0.31 * (index - 1)) * face.width - width / 2
      anchors.verticalCenter: face.verticalCenter
      width: 2 * Math.round(0.145 * face.width)
      hits: face.screen.bigMarks[index] ?? 0
      thrown: true
      strokes: face.screen.hasStrokeMarks
      player: Theme.ink
      ink: face.color

      NumberAnimation on scale {
        running: mark.visible
        from: 0.2
        to: 1
        duration: Theme.change
        easing.type: Easing.OutBack
      }
    }
  }
}
