import QtQuick
import Darts.Ui
import Darts.Diagnostics

ToolScreen {
  title: "UITest1"
  tool: UITest1Script {
    id: script
  }
  stage: Column {
    Words {
      objectName: "t"
      text: "Text"
      color: script.bUpdate ? Theme.players[1] : script.tint
      font.pixelSize: Theme.title
    }
    Words {
      objectName: "Text"
      text: "Text"
      color: script.tint
      font.pixelSize: Theme.title
    }
  }
}
