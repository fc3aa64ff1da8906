pragma ComponentBehavior: Bound
import QtQuick

// Shows which control has the keyboard: a wire of ink between two of light, so that it is seen on any field, whatever lies around.
Item {
  id: mark
  objectName: "focusMark"
  property bool round
  anchors.fill: parent

  Repeater {
    model: [Theme.lamp, Theme.ink, Theme.lamp]

    Rectangle {
      required property int index
      required property color modelData
      anchors.fill: parent
      anchors.margins: index * border.width
      radius: mark.round && visible ? width / 2 : 0
      color: "transparent"
      border.color: modelData
      border.width: Theme.wire
    }
  }
}
