import QtQuick
import Darts.Diagnostics

ToolScreen {
  title: "Checkout charts"
  tool: SuggestDataScript {
    id: script
  }
  tableShare: 0.5
  stage: LineListView {
    objectName: "test"
    anchors.fill: parent
    model: script.test
  }
}
