import QtQuick
import Darts.Ui

// A tile of the store: cover, name, price, and a mark while it is new.
Tile {
  id: tile
  property int price
  property bool isNew
  inset: cost.width + Theme.wire
  sound: chosen ? "" : "select"

  Rectangle {
    objectName: "New"
    visible: tile.isNew
    z: 1
    width: mark.width + Theme.gap
    height: mark.height
    color: Theme.lamp

    Words {
      id: mark
      anchors.centerIn: parent
      text: Texts.newStyle
      color: Theme.ink
      font.pixelSize: Theme.caption
    }
  }
  Price {
    id: cost
    parent: tile
    x: tile.width - width - Theme.gap / 2
    y: tile.height - height - 0.4 * Theme.gap
    amount: tile.price
    size: 0.8 * Theme.caption
    color: tile.chosen ? Theme.ink : Theme.quiet
  }
}
