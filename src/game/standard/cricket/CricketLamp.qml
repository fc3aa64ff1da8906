pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The band needs the column, so the darts of the turn stand on the lamp: grey if they marked nothing, a dot if still in hand.
ThrowerLamp {
  id: lamp
  block.objectName: "side" + screen.throwingSide
  block.average: GameWords.line([side.partner && Texts.fill(Texts.withPartner, side.partner), GameWords.average(screen, side)])

  Row {
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.775 * parent.height
    height: 0.05 * parent.height
    spacing: 0.9 * height

    Repeater {
      model: 3
      Item {
        id: slot
        required property int index
        readonly property bool isThrown: index < lamp.screen.dartWords.length
        objectName: "lampDart" + index
        width: isThrown ? name.width : dot.width
        height: parent?.height ?? 0

        Figures {
          id: name
          anchors.verticalCenter: parent.verticalCenter
          size: slot.height
          room: 0.22 * lamp.face.width
          text: lamp.screen.dartWords[slot.index] ?? ""
          color: lamp.screen.dartsCount[slot.index] ? lamp.ink : Theme.dim(lamp.color, 0.36)
        }
        Rectangle {
          id: dot
          visible: !slot.isThrown
          anchors.verticalCenter: parent.verticalCenter
          width: 2 * Math.round(0.25 * slot.height)
          height: width
          radius: width / 2
          color: lamp.ink
        }
      }
    }
  }
  BigMarks {
    screen: lamp.screen
  }
}
