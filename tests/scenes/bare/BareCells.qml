pragma ComponentBehavior: Bound
import QtQuick

// As many cells as a minefield, as large together, in nothing but Qt Quick: the benchmark's yardstick.
Grid {
  id: bare
  property bool isOpen
  columns: 10
  spacing: 4

  Repeater {
    model: 80
    Rectangle {
      id: cell
      required property int index
      width: 80
      height: 80
      radius: 20
      color: bare.isOpen ? "#31151a" : "#534369"

      Text {
        anchors.centerIn: parent
        text: bare.isOpen && cell.index < 8 ? "1" : ""
        font.family: "Bebas Neue"
        font.pixelSize: 64
      }
    }
  }
}
