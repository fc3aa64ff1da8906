import QtQuick
import Darts.Ui

// The first child of whatever covers something: no press reaches what lies under it, and while it is modal no wheel or key.
PressArea {
  id: shield
  property bool modal: true
  anchors.fill: parent

  MouseArea {
    anchors.fill: parent
    acceptedButtons: Qt.NoButton
    onWheel: wheel => wheel.accepted = shield.modal
  }
  FocusFence {
    visible: shield.modal
    area: shield.parent
  }
}
