import QtQuick
import Darts.Ui

// A word that stands out in a result, on its player's colour.
Words {
  id: mark
  property color shade
  property real apart  // from what follows
  objectName: "mark"
  visible: text !== ""
  leftPadding: Theme.gap / 2
  rightPadding: Theme.gap / 2 + apart
  color: Theme.ink

  Rectangle {
    z: -1
    width: parent.width - mark.apart
    height: parent.height
    color: mark.shade
  }
}
