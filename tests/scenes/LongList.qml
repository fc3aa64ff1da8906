pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// More rows than fit: a drag scrolls them, a tap picks one.
Item {
  id: scene
  property string picked

  ScrollList {
    id: list
    objectName: "list"
    anchors.fill: parent
    model: 60
    delegate: Rectangle {
      id: row
      required property int index
      objectName: "row" + index
      width: list.width
      height: Theme.touch
      color: Theme.field
      Pressable {
        onTapped: scene.picked += row.index + " "
      }
    }
  }
}
