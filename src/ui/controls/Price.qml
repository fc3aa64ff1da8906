import QtQuick
import Darts.Ui

// What something costs: a coin and a number, or the word for nothing.
Row {
  id: price
  property int amount
  property color color: Theme.lamp
  property real size: Theme.caption
  objectName: "price"
  spacing: size / 5

  Rectangle {
    objectName: "gold"
    visible: price.amount !== 0
    anchors.verticalCenter: parent.verticalCenter
    width: 0.75 * price.size
    height: width
    radius: width / 2
    color: price.color

    Disc {
      share: 0.6
      color: "transparent"
      border.width: price.size / 14
      border.color: price.color === Theme.ink ? Theme.lamp : Theme.ink
    }
  }
  Words {
    text: price.amount !== 0 ? price.amount : Texts.free
    color: price.color
    font.pixelSize: price.size
  }
}
