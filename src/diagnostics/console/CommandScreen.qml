pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// The developer commands, the newest first, each a button with its arguments.
Arena {
  objectName: "commands"
  title: Texts.commandsTitle
  onWentBack: view.Close()

  CommandView {
    id: view
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    Item {
      id: place
      Layout.fillWidth: true
      Layout.fillHeight: true

      Rows {
        objectName: "commandRows"
        width: place.width / view.typeScale
        height: place.height / view.typeScale
        scale: view.typeScale
        transformOrigin: Item.TopLeft
        spacing: Theme.gap

        Repeater {
          model: view.names
          CommandRow {
            required property string modelData
            commands: view
            name: modelData
          }
        }
        Item {
          Layout.fillHeight: true
        }
      }
    }
    Words {
      objectName: "commandFailure"
      Layout.fillWidth: true
      visible: text !== ""
      text: view.failure
      wrapMode: Text.Wrap
    }
  }
}
