import QtQuick
import Darts.Engine
import Darts.Ui

// A lamp that shows what the camera sees. Framed, the picture is the largest square inside the lamp: that is the photo.
Item {
  id: lens
  property bool framed
  property alias camera: camera
  property alias rim: rim
  anchors.fill: parent

  Item {
    id: glass
    anchors.centerIn: parent
    width: 2 * Math.round(rim.hub - 2 * Theme.wire)
    height: width
    clip: true

    CameraView {
      id: camera
      anchors.centerIn: parent
      width: lens.framed ? glass.width / Math.SQRT2 : glass.width
      height: width
    }
    // A ring of arena hides the corners.
    Rectangle {
      anchors.centerIn: parent
      width: 1.5 * glass.width
      height: width
      radius: width / 2
      color: "transparent"
      border.width: glass.width / 4 + 1
      border.color: Theme.arena
    }
    LampText {
      objectName: "noCamera"
      visible: camera.count === 0
      action: false
      ink: Theme.lamp
      word: Texts.noCamera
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
