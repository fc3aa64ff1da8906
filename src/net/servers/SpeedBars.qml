pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Five rising bars, of which some are lit, above a few words.
Column {
  id: signs
  property int bars
  property alias text: words.text
  property color color: Theme.lamp
  spacing: 2 * Theme.wire

  Row {
    anchors.right: parent.right
    height: Theme.heading
    spacing: 1.5 * Theme.wire

    Repeater {
      model: 5

      Rectangle {
        required property int index
        y: Theme.heading - height
        width: Theme.gap / 2
        height: Theme.heading * (index + 1) / 5
        color: signs.color
        opacity: index < signs.bars ? 1 : 0.2
      }
    }
  }
  Words {
    id: words
    anchors.right: parent.right
    color: signs.color
    font.pixelSize: 0.8 * Theme.caption
  }
}
