pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Profile

// The ways into the store: its button, and the films, hits and background in use, each of which opens its own tab.
RowLayout {
  id: buttons
  property bool hasPreviews: true
  Layout.fillHeight: false
  spacing: Theme.wire

  StylesInUse {
    id: worn
  }
  AppButton {
    objectName: "customize"
    Layout.fillWidth: true
    text: Texts.styles
    onTapped: worn.ClickGoStore(0)
  }
  Repeater {
    model: buttons.hasPreviews ? ["animationPreview", "effectPreview", "backgroundPreview"] : []

    StyleCover {
      id: preview
      required property int index
      required property string modelData
      objectName: modelData
      implicitWidth: Theme.touch
      implicitHeight: Theme.touch
      name: worn.previews[index + 1]?.name ?? ""
      source: worn.previews[index + 1]?.cover ?? ""

      Pressable {
        onTapped: worn.ClickGoStore(preview.index + 1)
      }
    }
  }
}
