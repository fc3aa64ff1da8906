pragma ComponentBehavior: Bound
import QtQuick

// What both sides of the comparison show: four score blocks, one of whose numbers changes.
Rectangle {
  id: root
  property int score: 501
  color: "#0a050f"

  Repeater {
    model: 4

    Rectangle {
      id: block
      required property int index
      x: 20 + index * 315
      y: 160
      width: 295
      height: 400
      radius: 24
      color: "#1b1423"

      Text {
        anchors.centerIn: parent
        color: "white"
        font.pixelSize: 140
        text: block.index === 0 ? root.score : 501
      }
    }
  }
}
