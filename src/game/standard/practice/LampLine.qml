import QtQuick
import Darts.Ui

// A line of words across a lamp. Its measures are shares of the lamp.
FitWords {
  property real at    // its top
  property real size: 0.08
  property real room: 0.54
  property real middle: 0.5
  x: middle * parent.width - width / 2
  y: at * parent.height
  width: room * parent.width
  horizontalAlignment: Text.AlignHCenter
  color: Theme.ink
  font.pixelSize: Math.max(1, size * parent.height)
}
