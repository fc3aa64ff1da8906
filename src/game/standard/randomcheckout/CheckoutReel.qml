pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A reel of the fruit machine.
Rectangle {
  id: reel
  property string sign    // where it stops; a blank is a faint 0
  property real turns     // the figures that are still to pass
  property real cherries  // how far they have grown over it
  antialiasing: rotation !== 0
  clip: turns > 0

  Repeater {
    model: reel.turns > 0 ? 2 : 1
    Figures {
      required property int index
      readonly property int ahead: Math.floor(reel.turns) + index
      x: (reel.width - width) / 2
      y: (reel.height - height) / 2 + (ahead - reel.turns) * 0.92 * reel.height
      size: 0.8 * reel.height
      room: 0.9 * reel.width
      text: ahead > 0 ? (Number(reel.sign) + ahead) % 10 : reel.sign.replace(" ", "0")
      color: ahead === 0 && reel.sign === " " ? Qt.tint(reel.color, Qt.alpha(Theme.ink, 0.12)) : Theme.ink
    }
  }
  Drawing {
    visible: reel.cherries > 0
    anchors.centerIn: parent
    width: 0.9 * parent.width
    name: "checkout-cherries"
    scale: reel.cherries
  }
}
