import QtQuick
import Darts.Ui

// A wire along the foot of a field that must be filled in. It is lit for as long as the field is empty.
Rectangle {
  readonly property InputField field: parent as InputField
  property bool isRequired: true
  objectName: "must"
  visible: isRequired && field.text === ""
  y: field.tall - height
  width: field.width
  height: Theme.wire
  color: Theme.lamp
}
