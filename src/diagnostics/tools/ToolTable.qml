pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// The controls of a tool, group by group.
Rows {
  id: table
  required property Tool tool
  property var hidden: []  // names of controls
  spacing: Theme.gap
  onVisibleChanged: if (visible && tool)
    tool.Refresh()

  Repeater {
    model: table.tool.groups

    Column {
      id: group
      required property var modelData
      visible: modelData.controls?.some(control => !table.hidden.includes(control.name)) ?? true
      Layout.fillWidth: true
      spacing: Theme.gap / 2

      FitWords {
        visible: text !== ""
        width: table.width
        text: group.modelData.title
        color: Theme.quiet
        font.pixelSize: Theme.caption
      }
      Grid {
        columns: group.modelData.columns
        spacing: Theme.wire

        Repeater {
          model: group.modelData.controls

          ToolControl {
            visible: !table.hidden.includes(name)
            width: (table.width + Theme.wire) / group.modelData.columns - Theme.wire
            tool: table.tool
          }
        }
      }
    }
  }
  Item {
    Layout.fillHeight: true
  }
}
