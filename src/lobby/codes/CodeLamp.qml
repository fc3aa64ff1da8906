import QtQuick
import Darts.Engine
import Darts.Ui

// A code on a lamp, as large as its margin allows, with whose it is above it.
Lamp {
  id: lamp
  property string above
  property string code
  anchors.fill: parent

  QRCodePicture {
    anchors.centerIn: parent
    width: 0.72 * parent.width
    height: width
    text: lamp.code
    color: Theme.ink
  }
  FitWords {
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.05 * parent.height
    width: 0.42 * parent.width
    horizontalAlignment: Text.AlignHCenter
    text: lamp.above
    color: Theme.ink
    font.pixelSize: Math.max(1, 0.07 * parent.height)
  }
}
