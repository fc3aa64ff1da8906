pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Diagnostics

// One cell of a tool's table.
Column {
  id: cell
  required property Tool tool
  required property var modelData
  readonly property string name: modelData.name
  readonly property var value: tool.values[name]
  readonly property real tall: Math.max(Theme.touch, 3 * Theme.body)

  Repeater {
    model: cell.modelData.kind === "button" ? 1 : 0

    ToggleChip {
      objectName: cell.name
      width: cell.width
      height: cell.tall
      text: cell.modelData.text
      chosen: cell.value === true
      onTapped: cell.tool.Press(cell.name)
    }
  }
  Repeater {
    model: ["field", "secret"].includes(cell.modelData.kind) ? 1 : 0

    InputField {
      objectName: cell.name
      width: cell.width
      label: cell.modelData.text
      maximumLength: 1 << 20  // a whole game's result may be pasted
      text: cell.value
      secret: cell.modelData.kind === "secret"
      inputMethodHints: Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase | (secret ? Qt.ImhSensitiveData : 0)
      onEdited: typed => cell.tool.SetText(cell.name, typed)
      onAccepted: cell.tool.Press(cell.name)
    }
  }
  Repeater {
    model: cell.modelData.kind === "readOut" ? 1 : 0

    Column {
      width: cell.width
      padding: Theme.gap / 2

      FitWords {
        width: cell.width - Theme.gap
        text: cell.modelData.text
        color: Theme.quiet
        font.pixelSize: 0.85 * Theme.caption
      }
      Words {
        objectName: cell.name
        width: cell.width - Theme.gap
        text: cell.value ?? ""
        wrapMode: Text.Wrap
      }
    }
  }
}
