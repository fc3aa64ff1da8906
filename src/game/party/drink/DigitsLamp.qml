pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Shapes
import Darts.Ui
import Darts.Game

// Three eggs, from the units to the hundreds. The hen stands on the lit one, whose digit falls; a dart fixes it, and she hops to the left.
SubGameLamp {
  id: lamp
  readonly property var digits: game.readings  // units, tens, hundreds
  readonly property int column: screen.darts.length  // the one to stop
  property real perch: column  // where the hen is
  Behavior on perch {
    NumberAnimation {
      duration: Theme.change
    }
  }

  Repeater {
    model: 3
    Item {
      id: egg
      required property int index
      readonly property bool running: index === lamp.column
      x: (0.795 - 0.295 * index) * (parent?.width ?? 0) - width / 2
      y: 0.378 * (parent?.height ?? 0)
      width: 0.28 * (parent?.width ?? 0)
      height: 1.34 * width
      transformOrigin: Item.Bottom
      rotation: running ? 4 * Math.sin(Math.PI * (lamp.digits[index] ?? 0)) : 0

      Shape {
        scale: egg.width / 100
        transformOrigin: Item.TopLeft
        ShapePath {
          strokeWidth: -1
          fillColor: egg.running ? Theme.lamp : egg.index < lamp.column ? Theme.ink : Theme.dim(lamp.color, 0.7)
          PathSvg {
            path: "M50 0C80 0 100 46 100 80C100 114 78 134 50 134C22 134 0 114 0 80C0 46 20 0 50 0Z"
          }
        }
      }
      Figures {
        visible: egg.index <= lamp.column
        anchors.horizontalCenter: parent.horizontalCenter
        y: 0.225 * parent.height
        size: 0.65 * parent.height
        text: Math.floor(lamp.digits[egg.index] ?? 0)
        color: egg.running ? Theme.ink : Theme.lamp
      }
    }
  }
  DrinkHen {
    visible: lamp.isOpen
    x: (0.795 - 0.295 * lamp.perch) * parent.width - width / 2
    y: (0.152 - 0.06 * Math.abs(Math.sin(Math.PI * lamp.perch))) * parent.height
    width: 0.24 * parent.width
    mood: lamp.perch !== lamp.column ? "cheering" : ""
  }
}
