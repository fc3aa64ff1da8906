import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Diagnostics

// The scene of a tool: its table, and beside or below it a stage, if it has one, and the log. GMPanel lists the scenes.
Arena {
  id: screen
  required property Tool tool
  property alias stage: stagePlace.data
  property real tableShare: 0.62
  property bool isScene: true  // else its owner handles wentBack
  objectName: "tool"
  onWentBack: if (isScene)
    frame.Leave()

  ToolFrame {
    id: frame
  }
  ScreenKeys {
    onBack: screen.wentBack()
  }
  ToolTable {
    id: table
    width: parent.width * (Theme.portrait ? 1 : screen.tableShare)
    height: parent.height * (Theme.portrait ? screen.tableShare : 1)
    tool: screen.tool
  }
  Item {
    anchors.fill: parent
    anchors.leftMargin: Theme.portrait ? 0 : table.width + Theme.space
    anchors.topMargin: Theme.portrait ? table.height + Theme.space : 0

    Item {
      id: stagePlace
      width: parent.width
      height: children.length ? 0.65 * parent.height : 0
    }
    Words {
      id: heading
      y: stagePlace.height ? stagePlace.height + Theme.gap : 0
      text: "Log, the newest first"
      font.pixelSize: Theme.caption
    }
    LineListView {
      objectName: "toolLog"
      anchors.fill: parent
      anchors.topMargin: heading.y + heading.height + Theme.gap / 2
      model: frame.log
    }
  }
}
