pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The marks need the column, so the darts of the turn stand on the lamp: grey if they marked nothing, a dot if still in hand.
ThrowerLamp {
  id: lamp

  Row {
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.772 * parent.height
    height: 0.058 * parent.height
    spacing: 0.6 * height

    Repeater {
      model: 3
      Item {
        id: slot
        required property int index
        readonly property bool isThrown: index < lamp.screen.dartWords.length
        objectName: "lampDart" + index
        width: 3.7 * height
        height: parent.height

        Rectangle {
          visible: !slot.isThrown
          anchors.centerIn: parent
          width: 0.5 * slot.height
          height: width
          radius: width / 2
          color: lamp.ink
        }
        Figures {
          anchors.centerIn: parent
          size: 0.8 * slot.height
          room: slot.width
          text: lamp.screen.dartWords[slot.index] ?? ""
          color: lamp.screen.dartsCount[slot.index] ? lamp.ink : Theme.dim(lamp.color, 0.36)
        }
      }
    }
  }
  BigMarks {
    screen: lamp.screen
  }
}
