pragma ComponentBehavior: Bound
import QtQuick

// Shows which control has the keyboard: a wire of light with one of ink inside it, so that it is seen on any field.
Loader {
  id: mark
  property bool round
  anchors.fill: parent

  sourceComponent: Rectangle {
    objectName: "focusMark"
    radius: mark.round ? width / 2 : 0
    color: "transparent"
    border.color: Theme.lamp
    border.width: 1.5 * Theme.wire

    Rectangle {
      anchors.fill: parent
      anchors.margins: 1.5 * Theme.wire
      radius: mark.round ? width / 2 : 0
      color: "transparent"
      border.color: Theme.ink
      border.width: 1.5 * Theme.wire
    }
  }
}
