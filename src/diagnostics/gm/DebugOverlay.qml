import QtQuick
import Darts.Ui
import Darts.Diagnostics

// What DebugShow has collected. It leaves the screen's column to the fingers.
Rectangle {
  id: overlay
  required property DebugShow source
  objectName: "DebugShow"
  width: Theme.portrait ? Theme.screen.width : Theme.columnX - Theme.gap
  height: (Theme.portrait ? 0.5 : 1) * Theme.screen.height
  color: Qt.alpha(Theme.arena, 0.88)

  PressShield {
    modal: false
  }
  AppButton {
    id: clear
    objectName: "clearLog"
    x: Theme.safe.x + Theme.space
    y: Theme.safe.y + Theme.gap
    text: "清空日誌"
    onTapped: overlay.source.Clear()
  }
  ScrollList {
    objectName: "m_logs"
    anchors {
      fill: parent
      margins: Theme.gap
      leftMargin: clear.x
      topMargin: clear.y + clear.height + Theme.gap
    }
    model: overlay.source.entries

    delegate: Column {
      id: entry
      required property var modelData
      width: ListView.view.width

      Words {
        text: entry.modelData.kind
        color: text.includes("Error") ? Theme.players[0] : text.includes("Warning") ? Theme.players[1] : Theme.lamp
        font.pixelSize: Math.max(1, 0.8 * Theme.caption)
      }
      Words {
        width: entry.width
        text: entry.modelData.text
        wrapMode: Text.Wrap
        color: Theme.quiet
        font.pixelSize: Math.max(1, 0.7 * Theme.caption)
        font.weight: Font.Medium
      }
    }
  }
}
