import QtQuick
import QtQuick.Layouts
import Darts.Ui

// A document: lit and ticked once it is accepted, with the way to read it.
RowLayout {
  id: row
  property string name
  property string text
  property bool isAccepted
  signal toggled
  signal read
  spacing: Theme.wire

  ToggleChip {
    objectName: "accept" + row.name
    Layout.fillWidth: true
    text: (row.isAccepted ? "✓  " : "") + row.text
    chosen: row.isAccepted
    onTapped: row.toggled()
  }
  AppButton {
    objectName: "read" + row.name
    Layout.preferredWidth: 1.3 * Theme.touch
    text: Texts.readIt
    onTapped: row.read()
  }
}
