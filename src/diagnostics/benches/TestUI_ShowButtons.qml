import QtQuick
import Darts.Ui
import Darts.Diagnostics

ToolScreen {
  title: "TestUI_ShowButtons"
  tool: TestUI_ShowButtonsScript {
    id: script
  }
  stage: BenchTile {
    objectName: "panel"
    anchors.fill: parent
    text: "Panel " + script.panel
  }

  Rectangle {
    objectName: "topLevel_Panel"
    visible: script.isTopLevelShown
    anchors.fill: parent
    color: Theme.arena

    PressShield {
    }
    AppButton {
      objectName: "HideTopLevelPanel"
      anchors.centerIn: parent
      kind: "primary"
      text: "Hide"
      onTapped: script.isTopLevelShown = false
    }
  }
}
