import QtQuick
import Darts.Ui

// A light that pulses on its parent while that has the focus, so faint that words under it can be read.
Flash {
  property alias color: light.color
  anchors.fill: parent
  visible: parent.activeFocus
  sec: 1
  staySec: 1.5

  Rectangle {
    id: light
    anchors.fill: parent
    color: Qt.alpha(Theme.lamp, 0.15)
  }
}
