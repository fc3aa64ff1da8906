import QtQuick
import QtQuick.Layouts
import Darts.Ui

// A tool in a list of tools.
AppButton {
  id: row
  property string name
  property string purpose
  objectName: name
  Layout.fillWidth: true

  Column {
    x: Theme.gap
    anchors.verticalCenter: parent.verticalCenter
    width: parent.width - 2 * x

    FitWords {
      width: parent.width
      text: row.name
      color: row.enabled ? Theme.lamp : Theme.quiet
    }
    FitWords {
      width: parent.width
      text: row.purpose
      color: Theme.quiet
      font.pixelSize: Math.max(1, 0.85 * Theme.caption)
    }
  }
}
