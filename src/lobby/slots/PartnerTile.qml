import QtQuick
import Darts.Ui

// A partner with a line about him, or a free place that leads to a new one. One who is offline is dim, and can't be asked.
Rectangle {
  id: tile
  property var partner: ({})
  property string detail
  property bool isRemovable
  readonly property bool isEmpty: partner.name === undefined
  readonly property bool isThere: isEmpty || partner.isOnline === true
  signal tapped
  signal removed
  color: touch.down ? Theme.fieldPressed : Theme.field

  Words {
    visible: tile.isEmpty
    anchors.centerIn: parent
    text: "+"
    color: Theme.quiet
    font.pixelSize: Theme.title
  }
  Photo {
    visible: !tile.isEmpty
    width: tile.width
    height: words.y - Theme.gap / 2
    opacity: tile.isThere ? 1 : 0.3
    source: tile.partner.photo ?? ""
  }
  Column {
    id: words
    x: Theme.gap / 2
    y: tile.height - height - Theme.gap / 2
    width: tile.width - 2 * x

    FitWords {
      objectName: "name"
      width: parent.width
      text: tile.partner.name ?? ""
      minimumPixelSize: 0.8 * Theme.caption
      color: tile.isThere ? Theme.lamp : Theme.quiet
    }
    FitWords {
      objectName: "detail"
      width: parent.width
      text: tile.detail
      color: Theme.quiet
      font.pixelSize: 0.85 * Theme.caption
    }
  }
  Pressable {
    id: touch
    enabled: tile.isThere
    onTapped: tile.tapped()
  }
  AppButton {
    objectName: "delete"
    visible: tile.isRemovable
    width: tile.width
    height: words.y - Theme.gap / 2
    kind: "primary"
    large: true
    text: "×"
    onTapped: tile.removed()
  }
}
