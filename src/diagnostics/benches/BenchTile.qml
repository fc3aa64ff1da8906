import QtQuick
import Darts.Ui

// An object for a bench to show, hide and move.
Rectangle {
  id: tile
  property string text
  width: 1.2 * Theme.touch
  height: width
  color: Theme.lamp

  FitWords {
    anchors.fill: parent
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    text: tile.text
    color: Theme.ink
  }
}
