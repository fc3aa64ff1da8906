import QtQuick
import Darts.Diagnostics

ToolScreen {
  title: "UITest"
  tool: UITestScript {
    id: script
  }
  stage: BenchTile {
    objectName: "panel"
    visible: text !== ""
    anchors.fill: parent
    text: script.shown
  }
}
