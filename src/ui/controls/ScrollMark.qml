import QtQuick

// Tells that there is more to scroll to, and where one is.
Rectangle {
  required property Flickable view
  property bool sideways
  parent: view
  visible: sideways ? view.contentWidth > view.width + 1 : view.contentHeight > view.height + 1
  x: sideways ? view.visibleArea.xPosition * view.width : view.width - width
  y: sideways ? view.height - height : view.visibleArea.yPosition * view.height
  width: sideways ? view.visibleArea.widthRatio * view.width : 1.5 * Theme.wire
  height: sideways ? 1.5 * Theme.wire : view.visibleArea.heightRatio * view.height
  color: Theme.glow
}
