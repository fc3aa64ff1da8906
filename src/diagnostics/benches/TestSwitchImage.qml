pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Game
import Darts.Diagnostics

ToolScreen {
  title: "TestSwitchImage"
  tool: TestSwitchImageScript {
    id: script
  }
  tableShare: 0.3
  stage: [
    Repeater {
      model: 3

      DragImage {
        id: image
        required property int index
        objectName: "Image" + index
        place: index
        x: index * 1.7 * Theme.touch
        z: isDraging ? 1 : 0
        width: Theme.touch + growth.width
        height: Theme.touch + growth.height
        addSize: Qt.size(0.2 * Theme.touch, 0.2 * Theme.touch)
        maxSize: Qt.size(1.7 * Theme.touch, 1.7 * Theme.touch)
        onDraggedToObjectByIndex: (source, target) => script.OnDragToObject("Image" + source, "Image" + target)

        BenchTile {
          x: image.shift.x
          y: image.shift.y
          width: image.width
          height: image.height
          text: image.index
          color: image.isTrigering ? Theme.lamp : Theme.players[image.index]
        }
      }
    },
    BenchTile {
      id: twice
      property int count
      objectName: "DoubleClick"
      y: 1.9 * Theme.touch
      width: 3 * Theme.touch
      height: Theme.touch
      text: "Double taps: " + count

      DoubleClick {
        onClickEvent: twice.count++
      }
    }
  ]
}
