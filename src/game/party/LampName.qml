import QtQuick
import Darts.Ui

// The thrower's name on a lamp that shows a picture.
FitWords {
  objectName: "name"
  anchors.horizontalCenter: parent.horizontalCenter
  width: 0.46 * parent.width
  height: 0.097 * parent.height
  horizontalAlignment: Text.AlignHCenter
  verticalAlignment: Text.AlignVCenter
  color: Theme.ink
  font.pixelSize: Math.max(1, 0.08 * parent.height)
}
