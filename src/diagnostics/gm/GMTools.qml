pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// Each tool is a scene of its own, which would take a running game away.
Rows {
  id: page
  required property GMPanel panel
  spacing: Theme.wire

  Words {
    visible: page.panel.isInGame
    Layout.fillWidth: true
    Layout.bottomMargin: Theme.gap
    text: "Leave the game to open a tool."
    wrapMode: Text.Wrap
  }
  Repeater {
    model: page.panel.tools

    ToolRow {
      required property var modelData
      enabled: !page.panel.isInGame
      name: modelData.name
      purpose: modelData.purpose
      onTapped: page.panel.OpenTool(modelData.scene)
    }
  }
  Item {
    Layout.fillHeight: true
  }
}
