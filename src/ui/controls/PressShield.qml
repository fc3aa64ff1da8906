import QtQuick
import Darts.Ui

// The first child of whatever covers something: no press reaches what lies under it, and while it is modal no wheel or key.
MouseArea {
  id: shield
  property bool modal: true
  anchors.fill: parent
  acceptedButtons: Qt.AllButtons
  onWheel: wheel => wheel.accepted = modal

  FocusFence {
    visible: shield.modal
    area: shield.parent
  }
}
