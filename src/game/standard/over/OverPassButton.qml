import QtQuick
import Darts.Ui

// Lies over the empty slots, and offers to count the last turn again.
AppButton {
  id: button
  property int total
  property int seconds: -1  // left to press it; -1: they aren't counted
  objectName: "pass"
  kind: "primary"

  FitWords {
    x: 1.5 * Theme.gap
    y: 0.36 * parent.height - height / 2
    width: count.x - x - Theme.gap / 2
    text: Texts.pass + "  →"
    color: Theme.ink
    font.pixelSize: Theme.heading
  }
  FitWords {
    objectName: "passTotal"
    x: 1.5 * Theme.gap
    y: 0.76 * parent.height - height / 2
    width: count.x - x - Theme.gap / 2
    text: Texts.fill(Texts.countsAgain, button.total)
    color: Theme.ink
    font.pixelSize: Theme.caption
  }
  Rectangle {
    id: count
    visible: button.seconds >= 0
    x: parent.width - width
    width: Math.min(parent.height, 0.26 * parent.width)
    height: parent.height
    color: Theme.lampPressed

    Rectangle {
      width: Theme.wire
      height: parent.height
      color: Theme.arena
    }
    Figures {
      objectName: "passSeconds"
      anchors.centerIn: parent
      size: 0.62 * parent.height
      text: button.seconds
      color: Theme.ink
    }
  }
}
