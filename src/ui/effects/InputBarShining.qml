import QtQuick

// A cursor: what is in it is shown for a second and hidden for a second.
Item {
  id: bar
  property bool isLit: true
  opacity: isLit ? 1 : 0

  Timer {
    running: bar.visible
    interval: 1000
    repeat: true
    onTriggered: bar.isLit = !bar.isLit
    onRunningChanged: bar.isLit = true
  }
}
