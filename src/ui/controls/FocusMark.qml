import QtQuick

// Shows which control has the keyboard: a wire of light with one of ink inside it, so that it is seen on any field.
Rectangle {
  id: mark
  objectName: "focusMark"
  property bool round
  anchors.fill: parent
  radius: round && visible ? width / 2 : 0
  color: "transparent"
  border.color: Theme.lamp
  border.width: 1.5 * Theme.wire

  Rectangle {
    anchors.fill: parent
    anchors.margins: mark.border.width
    radius: mark.round && visible ? width / 2 : 0
    color: "transparent"
    border.color: Theme.ink
    border.width: mark.border.width
  }
}
