import QtQuick
import QtQuick.Layouts

// A key of a pad: all of a grid are equally large. It shows a word (`text`) or a `figure`.
AppButton {
  id: key
  property string figure
  Layout.fillWidth: true
  Layout.fillHeight: true
  Layout.preferredWidth: 1
  Layout.preferredHeight: 1
  sound: "option"

  Figures {
    anchors.centerIn: parent
    size: Math.min(0.42 * key.height, 1.2 * Theme.figure)
    room: key.width - 2 * Theme.gap
    text: key.figure
    color: key.enabled ? Theme.lamp : Theme.dim(Theme.quiet, 0.45)
  }
}
