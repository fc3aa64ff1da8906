pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Stands in a lamp whose score is halved. At stage 2 a ghost rises. At 3 it shows the score itself: a knife goes through
// it, and the lamp's lower half goes out and sinks. PlayHalfItCut keeps the time.
Item {
  id: cut
  property int stage
  property string score
  property color color: Theme.lamp
  property real haunt  // these run from 0 to 1
  property real slash
  readonly property real sunk: Math.max(0, (slash - 0.3) / 0.7)
  objectName: "cut"
  visible: stage > 1
  anchors.fill: parent
  z: 2

  component Score: Figures {
    x: (cut.width - width) / 2
    size: 0.47 * cut.height
    room: 0.84 * cut.width
    text: cut.score
  }

  NumberAnimation on haunt {
    running: cut.stage === 2
    from: 0
    to: 1
    duration: 1000
  }
  NumberAnimation on slash {
    running: cut.stage === 3
    from: 0
    to: 1
    duration: 1000
  }

  Drawing {
    objectName: "ghost"
    visible: cut.stage === 2
    name: "half-it-ghost"
    x: cut.width * (0.5 + 0.07 * Math.sin(3 * Math.PI * cut.haunt)) - width / 2
    y: cut.height * (0.47 + 0.3 * Math.pow(1 - cut.haunt, 3)) - height / 2
    width: 0.72 * cut.width
    scale: 1 - 0.6 * Math.pow(1 - cut.haunt, 4)
    rotation: 7 * Math.cos(3 * Math.PI * cut.haunt)
    opacity: Math.min(1, 5 * cut.haunt, 8 * (1 - cut.haunt))
  }
  Item {
    visible: cut.stage === 3
    anchors.fill: parent

    Disc {
      color: cut.color
      Score {
        y: (cut.height - height) / 2
        color: Theme.ink
      }
    }
    // The dark follows the blade.
    Item {
      x: -Theme.wire
      y: cut.height / 2
      width: (cut.width + 2 * Theme.wire) * Math.min(1, cut.slash / 0.3)
      height: cut.height / 2 + Theme.wire
      clip: true

      Rectangle {
        y: -height / 2
        width: cut.width + 2 * Theme.wire
        height: width
        radius: width / 2
        color: Theme.arena
      }
      Item {
        x: Theme.wire + 0.05 * cut.width * cut.sunk
        y: 0.14 * cut.height * cut.sunk * cut.sunk
        width: cut.width
        height: parent.height
        opacity: 1 - Math.pow(cut.sunk, 4)
        clip: true
        Score {
          y: -height / 2
          color: cut.color
        }
      }
    }
    Drawing {
      objectName: "knife"
      name: "half-it-knife"
      aspect: 0.25
      x: cut.width * (Math.min(cut.slash, 0.3) / 0.3 + 0.1) - width
      y: cut.height / 2 - 0.9 * height
      width: 0.8 * cut.width
      opacity: Math.min(1, 12 * cut.slash) * (1 - Math.min(1, 2.5 * cut.sunk))
    }
  }
}
