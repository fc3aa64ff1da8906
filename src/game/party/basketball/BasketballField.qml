import QtQuick
import QtQuick.Layouts
import Darts.Ui

// A figure that is read from the line, as large as its field allows, and what it counts.
Rectangle {
  id: field
  property string figure
  property string word
  property bool isLit
  Layout.fillWidth: true
  Layout.fillHeight: true
  Layout.preferredWidth: 1
  color: isLit ? Theme.lamp : Theme.field

  Figures {
    objectName: "figure"
    anchors.horizontalCenter: parent.horizontalCenter
    y: (label.y - height) / 2 + 0.4 * Theme.gap
    size: Math.max(1, label.y - 1.6 * Theme.gap)
    room: field.width - Theme.space
    text: field.figure
    color: label.color
  }
  FitWords {
    id: label
    anchors.horizontalCenter: parent.horizontalCenter
    y: field.height - height - Theme.gap / 2
    width: field.width - Theme.gap
    horizontalAlignment: Text.AlignHCenter
    text: field.word
    color: field.isLit ? Theme.ink : Theme.lamp
    font.pixelSize: Theme.caption
  }
}
