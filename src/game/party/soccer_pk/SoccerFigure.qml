pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// The kicker or the keeper. x and y are its hip, which stands 0.34 of `size` above the ground. Angles are degrees from
// hanging down, positive to the right: [upper, bend] of the left limb, then of the right one.
Item {
  id: figure
  property real size: 200
  property string head
  property color shirt: Theme.ink
  property color shorts: Theme.lamp
  property color socks: Theme.ink
  property bool keeper  // seen from the front, with large gloves
  property real reach: 14  // of each half of an arm, in hundredths of size
  property real lean
  property var legs: [0, 0, 0, 0]
  property var arms: [0, 0, 0, 0]
  readonly property real u: size / 100

  component Bone: Rectangle {
    property real length
    x: -width / 2
    y: x
    height: length + width
    radius: width / 2
    antialiasing: true
  }
  component Arm: Item {
    id: arm
    property int side
    readonly property real length: figure.reach * figure.u
    x: (2 * side - 1) * (figure.keeper ? 11 : 4) * figure.u
    y: -22 * figure.u
    rotation: -figure.arms[2 * side]
    Bone {
      width: 9 * figure.u
      length: arm.length
      color: figure.shirt
    }
    Item {
      y: arm.length
      rotation: -figure.arms[2 * arm.side + 1]
      Bone {
        width: 9 * figure.u
        length: arm.length
        color: figure.shirt
      }
      Bone {
        y: arm.length - width / 2
        width: (figure.keeper ? 20 : 11) * figure.u
        color: Theme.lamp
      }
      Bone {
        visible: figure.keeper
        x: (arm.side ? 6 : -14) * figure.u
        y: arm.length - 9 * figure.u
        width: 8 * figure.u
        color: Theme.lamp
      }
    }
  }
  component Leg: Item {
    id: leg
    property int side
    x: (2 * side - 1) * (figure.keeper ? 7 : 3) * figure.u
    rotation: -figure.legs[2 * side]
    Item {
      y: 15 * figure.u
      rotation: -figure.legs[2 * leg.side + 1]
      Bone {
        width: 10 * figure.u
        length: 15 * figure.u
        color: figure.socks
      }
      Bone {
        x: (figure.keeper && !leg.side ? -13 : -5) * figure.u
        y: 12 * figure.u
        width: 18 * figure.u
        height: 9 * figure.u
        color: figure.socks
      }
    }
    Bone {
      width: 13 * figure.u
      length: 11 * figure.u
      color: figure.shorts
    }
  }

  Leg {
    side: 0
  }
  Leg {
    side: 1
  }
  Item {
    rotation: figure.lean
    Rectangle {
      x: -width / 2
      y: -29 * figure.u
      width: (figure.keeper ? 30 : 23) * figure.u
      height: 31 * figure.u
      radius: 8 * figure.u
      antialiasing: true
      color: figure.shirt
    }
    Arm {
      side: 0
    }
    Arm {
      side: 1
    }
    Drawing {
      x: -width / 2
      y: -68 * figure.u
      width: 44 * figure.u
      name: figure.head
    }
  }
}
