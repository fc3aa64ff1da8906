import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// The two kinds of problem that one can write to support about.
Arena {
  objectName: "ProblemSelectionPage"
  inHand: true
  onWentBack: mail.OnOffProblemSelectionPage()

  lamp: Lamp {
    anchors.fill: parent

    LampText {
      action: false
      word: Texts.support
      below: Texts.reportProblem
    }
  }

  component ReadOut: FitWords {
    visible: text !== ""
    Layout.fillWidth: true
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }

  EmailControllerScript {
    id: mail
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.wire

    Words {
      Layout.fillWidth: true
      Layout.fillHeight: true
      verticalAlignment: Text.AlignVCenter
      text: Texts.reportOpensMail
      font.pixelSize: Theme.heading
      fontSizeMode: Text.Fit
      minimumPixelSize: Theme.caption
      wrapMode: Text.Wrap
    }
    AppButton {
      objectName: "OnSendBluetoothLowEnergyEmail"
      Layout.fillWidth: true
      Layout.topMargin: Theme.gap
      sound: "submit"
      text: Texts.bluetoothProblem
      onTapped: mail.OnSendBluetoothLowEnergyEmail()
    }
    AppButton {
      objectName: "OnSendGeneralEmail"
      Layout.fillWidth: true
      Layout.bottomMargin: Theme.gap
      sound: "submit"
      text: Texts.otherProblem
      onTapped: mail.OnSendGeneralEmail()
    }
    ReadOut {
      objectName: "BLE_UUID"
      text: mail.bleUuid
    }
    ReadOut {
      objectName: "BLE_RSSI"
      text: mail.bleRssi
    }
  }
}
