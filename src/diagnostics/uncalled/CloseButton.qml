import QtQuick
import Darts.Ui

// Hides some items, a moment after the tap so that the press is seen. Nothing in the app uses it.
AppButton {
  id: button
  property var closeobj: []

  function close() {
    closeobj.forEach(item => item.visible = false);
  }

  text: "×"
  sound: "back"
  onTapped: delay.start()

  Timer {
    id: delay
    interval: 100
    onTriggered: button.close()
  }
}
