pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Lobby

// The lamp is one's own code, or the camera that reads another's. A light runs round while it looks.
Arena {
  id: panel
  property bool isScanning
  objectName: "codePanel"
  anchors.fill: parent
  inHand: true
  lamp: [
    CodeLamp {
      objectName: "ownCode"
      visible: !panel.isScanning
      above: codes.name
      code: codes.ownCode
    },
    Lens {
      id: lens
      objectName: "scanner"
      visible: panel.isScanning
      rim {
        lit: codes.isResting ? lens.rim.order.map(String) : []
        chasing: lens.camera.count > 0 && !lens.camera.isBlind && !codes.isResting
      }
    }
  ]

  QRCodeCamera {
    id: codes
    camera: lens.camera
    onFinished: panel.wentBack()
  }
  ScreenKeys {
    onBack: panel.wentBack()
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    RowLayout {
      visible: !panel.isScanning
      Layout.fillHeight: false
      spacing: Theme.gap

      Photo {
        Layout.preferredWidth: Theme.touch
        Layout.preferredHeight: Theme.touch
        source: codes.photo
      }
      ListRow {
        tappable: false
        title: codes.name
        detail: codes.email
      }
    }
    Words {
      visible: !panel.isScanning
      Layout.fillWidth: true
      Layout.fillHeight: true
      verticalAlignment: Text.AlignVCenter
      text: Texts.showThisCode
      font.pixelSize: Theme.heading
      wrapMode: Text.Wrap
    }
    Repeater {
      model: panel.isScanning ? 3 : 0

      ListRow {
        required property int index
        Layout.fillHeight: true
        tappable: false
        title: [Texts.friendsCode, Texts.seatsCode, Texts.boardsLabel][index]
        detail: [Texts.becomePartners, Texts.joinThatGame, Texts.makeItYours][index]
      }
    }
    ToggleGroup {
      choices: [Texts.myCode, Texts.scan]
      names: ["showCode", "scanCode"]
      chosen: panel.isScanning ? 1 : 0
      onPicked: index => panel.isScanning = index === 1
    }
  }
}
