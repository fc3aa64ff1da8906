import QtQuick
import Darts.Diagnostics

ToolScreen {
  title: "MoveImage"
  tool: MoveImageScript {
    id: script
  }
  stage: BenchTile {
    objectName: "obj"
    x: script.x / 2000 * (parent.width - width)

    Image {
      objectName: "img"
      anchors.fill: parent
      fillMode: Image.PreserveAspectFit
      source: script.img
    }
  }
}
