import QtQuick
import Darts.Ui

// Puts a screen's choices back. It stands in a corner that the lamp leaves free, far from what is pressed often.
Item {
  id: button
  signal tapped
  objectName: "defaults"
  x: Theme.portrait ? Theme.safe.right - width : Theme.safe.x
  y: Theme.portrait ? Theme.safe.y : Theme.safe.bottom - height
  width: 1.5 * Theme.touch
  height: Theme.touch

  FitWords {
    anchors.fill: parent
    anchors.margins: Theme.gap
    horizontalAlignment: Theme.portrait ? Text.AlignRight : Text.AlignLeft
    verticalAlignment: Text.AlignVCenter
    text: Texts.defaults
    color: touch.down ? Theme.lamp : Theme.quiet
    font.pixelSize: Theme.caption
  }
  Pressable {
    id: touch
    onTapped: button.tapped()
  }
}
