import QtQuick
import Darts.Ui

// A lamp that is a round window: what moves in it is cut at its edge. The thrower's name stands above, a word on the foot.
Lamp {
  id: lamp
  property string name
  property color nameColor: on ? Theme.ink : color
  property string foot
  property bool footLit: true
  default property alias seen: window.data
  anchors.fill: parent
  rim.z: 1

  Item {
    anchors {
      fill: parent
      margins: -2  // covers the soft edge of the face
    }
    clip: true

    Item {
      id: window
      anchors.fill: parent
    }
    FitWords {
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.06 * parent.height
      width: 0.5 * parent.width
      horizontalAlignment: Text.AlignHCenter
      text: lamp.name
      color: lamp.nameColor
      font.pixelSize: 0.08 * parent.height
    }
    Rectangle {
      visible: lamp.foot !== ""
      y: 0.78 * parent.height
      width: parent.width
      height: parent.height - y
      color: lamp.footLit ? Theme.lamp : Theme.arena
      Rectangle {
        width: parent.width
        height: 1.5 * Theme.wire
        color: Theme.arena
      }
      Words {
        objectName: "lampFoot"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 0.4 * parent.height - height / 2
        width: 0.55 * parent.width
        horizontalAlignment: Text.AlignHCenter
        height: 0.62 * parent.height
        verticalAlignment: Text.AlignVCenter
        wrapMode: Text.WordWrap
        fontSizeMode: Text.Fit
        minimumPixelSize: 10
        text: lamp.foot
        color: lamp.footLit ? Theme.ink : Theme.lamp
        font.pixelSize: 0.45 * parent.height
      }
    }
    Rectangle {
      anchors.centerIn: parent
      width: 1.5 * parent.width
      height: width
      radius: width / 2
      color: "transparent"
      border {
        color: Theme.arena
        width: 0.25 * parent.width + 0.5
      }
    }
  }
  // The window's edge hides the ring that a lamp lights for the bull.
  Rectangle {
    visible: lamp.lights("BULL") || lamp.lights("25")
    anchors.centerIn: parent
    width: 2 * lamp.rim.hub
    height: width
    radius: width / 2
    color: "transparent"
    border {
      color: Theme.lamp
      width: 2 * Theme.wire
    }
  }
}
