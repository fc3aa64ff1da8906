import QtQuick
import Darts.Ui

// A lit band at the foot of any screen. It goes by itself, and takes no press.
Rectangle {
  property alias text: words.text
  objectName: "maintenance"
  visible: text !== ""
  y: Theme.safe.bottom - height
  width: Theme.screen.width
  height: words.height + 2 * Theme.gap
  color: Theme.lamp

  Words {
    id: words
    x: Theme.safe.x + Theme.space
    y: Theme.gap
    width: Theme.safe.width - 2 * Theme.space
    color: Theme.ink
    font.pixelSize: Theme.caption
    wrapMode: Text.Wrap
    maximumLineCount: 6
  }
}
