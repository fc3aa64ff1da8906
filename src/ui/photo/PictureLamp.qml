import QtQuick
import Darts.Ui

// A lamp that shows a picture. Its children stand in a square, whose corners a ring of arena hides. Framed, only the largest
// square inside the lamp is lit: that is the photo.
Item {
  id: lamp
  property bool framed
  property alias rim: rim
  readonly property real side: framed ? glass.width / Math.SQRT2 : glass.width  // of what is lit
  default property alias content: view.data
  anchors.fill: parent

  Item {
    id: glass
    anchors.centerIn: parent
    width: 2 * Math.round(rim.hub - 2 * Theme.wire)
    height: width
    clip: true

    Item {
      id: view
      anchors.fill: parent
    }
    Rectangle {
      visible: lamp.framed
      anchors.fill: parent
      color: "transparent"
      border.width: (glass.width - lamp.side) / 2
      border.color: Qt.alpha(Theme.arena, 0.72)
    }
    Disc {
      share: 1.5
      color: "transparent"
      border.width: glass.width / 4 + 1
      border.color: Theme.arena
    }
  }
  Board {
    id: rim
    anchors.fill: parent
    opening: 1
    bright: Theme.dim(Theme.glow, 0.4)
    dark: Theme.dim(Theme.glow, 0.24)
  }
}
