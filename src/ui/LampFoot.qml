import QtQuick
import Darts.Ui

// The lower part of a lamp's face in another colour: the ground, or a verdict. It fills the face; `from` is its upper edge.
Item {
  id: foot
  property real from: 0.74
  property color color: Theme.lamp
  property string word
  y: Math.round(from * parent.height)
  width: parent.width
  height: parent.height - y + 1
  visible: from < 1
  clip: true

  Rectangle {
    y: -foot.y
    width: foot.width
    height: width
    radius: visible ? width / 2 : 0
    color: foot.color
  }
  Figures {
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.14 * foot.height
    size: 0.55 * foot.height
    room: 0.62 * foot.width
    text: foot.word
    color: foot.color.hslLightness > 0.4 ? Theme.ink : Theme.lamp
  }
}
