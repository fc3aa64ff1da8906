import QtQuick
import Darts.Ui
import Darts.Net

// Switches between play with and without the server. Its sign is struck through while there is none.
AppButton {
  id: button
  objectName: "standalone"
  signal switched
  implicitWidth: Theme.touch
  kind: "plain"
  onTapped: toggle.ClickStandaloneMode()

  LineIcon {
    anchors.centerIn: parent
    name: "server"
    struck: toggle.showsStandalone
    color: Theme.quiet
  }
  StandanloneModeController {
    id: toggle
    onSwitched: button.switched()
  }
}
