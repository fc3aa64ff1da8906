pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A scroll in the foot of a lamp. It unrolls with the first of its marks: single, double, triple.
Item {
  id: scroll
  property int marks
  property real opening: marks > 0 ? 1 : 0
  readonly property real sheet: 0.46 * parent.width
  objectName: "paper"
  x: (parent.width - width) / 2
  y: 0.775 * parent.height
  z: 2  // over the show
  width: opening * sheet
  height: 0.135 * parent.height

  Behavior on opening {
    NumberAnimation {
      duration: Theme.turn
      easing.type: Easing.InOutCubic
    }
  }

  Rectangle {
    visible: scroll.opening > 0
    anchors.fill: parent
    color: Theme.lamp
    clip: scroll.opening < 1

    Repeater {
      model: ["S", "D", "T"]
      Rectangle {
        id: stamp
        required property int index
        required property string modelData
        readonly property bool isSet: index < scroll.marks
        x: scroll.width / 2 + (index - 1) * 0.31 * scroll.sheet - width / 2
        y: (scroll.height - height) / 2
        width: 0.8 * scroll.height
        height: width
        radius: width / 2
        color: isSet ? Theme.ink : Theme.lampPressed
        scale: isSet ? 1 : 0.8
        Behavior on scale {
          NumberAnimation {
            duration: Theme.change
            easing.type: Easing.OutBack
            easing.overshoot: 6
          }
        }
        Figures {
          anchors.centerIn: parent
          size: 0.56 * parent.height
          text: stamp.modelData
        }
      }
    }
  }
  Repeater {
    model: 2
    Rectangle {
      required property int index
      x: index ? scroll.width + 1 : -width - 1
      y: (scroll.height - height) / 2
      width: 0.17 * scroll.height
      height: 1.16 * scroll.height
      radius: width / 2
      color: Theme.ink
    }
  }
}
