import QtQuick
import Darts.Ui
import Darts.Shell

// Gives the warning a look of its own.
Item {
  MessageTemplate {
    kind: Messages.Warning
    view: Component {
      AppButton {
        required property MessageRequest request
        objectName: "ownWarning"
        anchors.fill: parent
        text: request.title
        onTapped: request.DoAction(Messages.CONFIRM)
      }
    }
  }
}
