pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A figure to read from the throwing line, and a line of words below it.
Rectangle {
  id: readOut
  property bool lit
  property string figure
  property string figureName
  property var words: []  // pairs of an objectName and a text
  readonly property color ink: lit ? Theme.ink : Theme.lamp
  height: parent.height
  color: lit ? Theme.lamp : Theme.field

  Figures {
    objectName: readOut.figureName
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.43 * parent.height - height / 2
    size: 0.64 * parent.height
    room: parent.width - 2 * Theme.gap
    text: readOut.figure
    color: readOut.ink
  }
  Row {
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.88 * parent.height - height / 2
    scale: Math.min(1, (parent.width - Theme.gap) / Math.max(1, width))
    spacing: Theme.caption / 4

    Repeater {
      model: readOut.words.length

      Words {
        required property int index
        objectName: readOut.words[index][0]
        text: readOut.words[index][1]
        color: readOut.ink
        font.pixelSize: Theme.caption
      }
    }
  }
}
