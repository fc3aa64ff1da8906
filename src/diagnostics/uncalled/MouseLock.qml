import QtQuick

// Hides the pointer over its parent. Not for a desktop, where the pointer is the only finger. Nothing in the app uses it.
MouseArea {
  anchors.fill: parent
  acceptedButtons: Qt.NoButton
  cursorShape: Qt.BlankCursor
}
