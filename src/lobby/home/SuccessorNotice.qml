import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Lobby

// The picture that asks users over to the next app.
Rectangle {
  id: notice
  required property ActionToVuradir2 action
  objectName: "successorNotice"
  anchors.fill: parent
  color: Theme.arena

  PressShield {
  }
  UIBackNextController {
    btnBack: cancel
  }
  ColumnLayout {
    x: Theme.safe.x + Theme.space
    y: Theme.safe.y + Theme.space
    width: Theme.safe.width - 2 * Theme.space
    height: Theme.safe.height - 2 * Theme.space
    spacing: Theme.space

    Image {
      Layout.fillWidth: true
      Layout.fillHeight: true
      fillMode: Image.PreserveAspectFit
      mipmap: true
      source: notice.action.picture
    }
    RowLayout {
      spacing: Theme.wire

      AppButton {
        id: cancel
        objectName: "DoCancel"
        sound: "back"
        text: Texts.notNow
        onTapped: notice.action.DoCancel()
      }
      AppButton {
        objectName: "DoOK"
        Layout.fillWidth: true
        kind: "primary"
        text: Texts.toSuccessor
        onTapped: notice.action.DoOK()
      }
    }
  }
}
