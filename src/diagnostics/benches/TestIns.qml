pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Diagnostics

ToolScreen {
  title: "TestIns"
  tool: TestInsScript {
    id: script
  }
  stage: ScrollList {
    objectName: "Parent"
    anchors.fill: parent
    spacing: Theme.wire
    model: script.rows

    delegate: Row {
      id: round
      required property var modelData
      objectName: modelData.isOdd ? "StyleW" : "StyleB"
      width: ListView.view.width

      Repeater {
        model: ["Text_ROUND", "Text_D1", "Text_D2", "Text_D3", "Text_TOTOAL"]

        FitWords {
          required property int index
          required property string modelData
          objectName: modelData
          width: round.width / 5
          text: round.modelData.cells[index]
          color: round.modelData.isOdd ? Theme.lamp : Theme.quiet
        }
      }
    }
  }

  TesterKeys {
    onPressed: key => key === Qt.Key_A && script._DoInstantiate(1)
  }
}
