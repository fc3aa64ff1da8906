import QtQuick
import Darts.Engine
import Darts.Ui

// A lamp that shows what the camera sees.
PictureLamp {
  id: lens
  property alias camera: camera
  property bool mirrored
  property bool flipped

  Item {
    anchors.fill: parent
    transform: Scale {
      origin.x: camera.x + camera.width / 2
      origin.y: camera.y + camera.height / 2
      xScale: lens.mirrored ? -1 : 1
      yScale: lens.flipped ? -1 : 1
    }

    CameraView {
      id: camera
      anchors.centerIn: parent
      width: lens.side
      height: width
    }
  }
  LampText {
    objectName: camera.count === 0 ? "noCamera" : "noSignal"
    visible: camera.count === 0 || camera.isBlind
    scale: lens.side / width
    action: false
    ink: Theme.lamp
    word: camera.count === 0 ? Texts.noCamera : Texts.noSignal
  }
}
