import QtQuick
import Darts.Ui

// A wire under a field that must be filled in. It warns while the field is empty.
Rectangle {
  required property string txt
  property color colorOk: Theme.lamp
  property color colorFail: "red"
  anchors.bottom: parent.bottom
  width: parent.width
  height: Theme.wire
  color: txt === "" ? colorFail : colorOk
}
