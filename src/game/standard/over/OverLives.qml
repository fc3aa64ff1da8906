pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A ball for each life; a lost one leaves a dot. Between two whole numbers of lives the last ball swells and bursts.
Row {
  id: balls
  property real lives: 7
  property int room: 7
  property color color: Theme.lamp
  spacing: 0.2 * height

  Repeater {
    model: balls.room
    Item {
      id: place
      required property int index
      readonly property real whole: Math.max(0, Math.min(1, balls.lives - index))
      width: balls.height
      height: width
      Disc {
        share: 0.34
        color: Qt.alpha(balls.color, 0.35)
      }
      Disc {
        visible: place.whole > 0
        share: 1.8 - 0.8 * place.whole
        color: place.whole === 1 ? balls.color : "transparent"  // a border leaves a speck in the middle
        border.color: balls.color
        border.width: Math.ceil(width / 2 * place.whole * place.whole)
      }
    }
  }
}
