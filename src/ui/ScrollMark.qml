import QtQuick

// Tells that there is more to scroll to, and where one is.
Rectangle {
  required property Flickable view
  parent: view
  visible: view.contentHeight > view.height + 1
  x: view.width - width
  y: view.visibleArea.yPosition * view.height
  width: 1.5 * Theme.wire
  height: view.visibleArea.heightRatio * view.height
  color: Theme.glow
}
