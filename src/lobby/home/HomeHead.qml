import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Net
import Darts.Lobby

// Who is signed in, and where; at its end the switch between play with and without the server.
RowLayout {
  id: head
  required property HomeAccount account
  signal codesAsked
  signal used
  onCodesAsked: used()
  Layout.fillHeight: false
  Layout.rightMargin: (Theme.heading - Theme.touch) / 2  // the last sign ends where the column does
  spacing: 0

  Photo {
    Layout.preferredWidth: 0.75 * Theme.touch
    Layout.preferredHeight: 0.75 * Theme.touch
    name: head.account.name
    source: head.account.photo
  }
  Item {
    objectName: "serverName"
    readonly property string text: head.account.server
    Layout.fillWidth: true
    Layout.leftMargin: Theme.gap
    implicitHeight: Theme.touch

    Column {
      anchors.verticalCenter: parent.verticalCenter
      width: parent.width

      Words {
        objectName: "userName"
        width: parent.width
        text: head.account.name
      }
      FitWords {
        width: parent.width
        text: head.account.server
        color: head.account.isUserNeeded ? Theme.lamp : Theme.quiet
        font.pixelSize: Theme.caption
      }
    }
    Pressable {
      visible: !head.account.isOnline
      onTapped: head.account.OfferToReconnect()
    }
  }
  AppButton {
    objectName: "wifiSettings"
    visible: wifi.isOffline && wifi.HasSettings()
    implicitWidth: Theme.touch
    kind: "plain"
    onTapped: wifi.OpenWIFISystem()

    LineIcon {
      anchors.centerIn: parent
      name: "wifi"
      struck: true
      color: Theme.quiet
    }
  }
  AndroidWIFI {
    id: wifi
  }
  StandaloneSwitch {
    onTapped: head.used()
  }
  AppButton {
    objectName: "qr"
    implicitWidth: Theme.touch
    kind: "plain"
    onTapped: head.codesAsked()

    LineIcon {
      anchors.centerIn: parent
      name: "code"
      color: Theme.quiet
    }
  }
}
