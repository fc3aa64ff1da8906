import QtQuick
import QtQuick.Layouts
import Darts.Engine
import Darts.Ui

// The camera before the editor: the square in the lamp is what that gets. The two mirrors only help to aim.
Arena {
  id: panel
  property int quarters
  readonly property bool hasCamera: lens.camera.count > 0
  readonly property bool sees: hasCamera && !lens.camera.isBlind
  signal taken(CameraView camera, int quarters)
  signal albumAsked
  objectName: "photoCamera"
  anchors.fill: parent
  lampShare: 0.5
  lamp: Lens {
    id: lens
    framed: true
    camera.isFront: true
    camera.rotation: 90 * panel.quarters
  }

  function goOn() {
    if (sees)
      taken(lens.camera, quarters);
    else
      albumAsked();
  }

  component Tool: IconButton {
    Layout.fillWidth: true
    Layout.preferredWidth: 1
  }

  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    FitWords {
      Layout.fillWidth: true
      Layout.fillHeight: true
      text: panel.sees ? Texts.smile : Texts.yourPhoto
      font.pixelSize: Theme.title
    }
    GridLayout {
      visible: panel.hasCamera
      Layout.fillHeight: false
      columns: 2
      rowSpacing: Theme.wire
      columnSpacing: Theme.wire

      Tool {
        objectName: "mirror"
        icon: "mirror"
        word: Texts.mirror
        onTapped: lens.mirrored = !lens.mirrored
      }
      Tool {
        objectName: "flip"
        icon: "upsideDown"
        word: Texts.flip
        onTapped: lens.flipped = !lens.flipped
      }
      Tool {
        objectName: "turnPhoto"
        Layout.columnSpan: lens.camera.count > 1 ? 1 : 2
        icon: "turn"
        word: Texts.turnPhoto
        onTapped: panel.quarters = (panel.quarters + 1) % 4
      }
      Tool {
        objectName: "switchCamera"
        visible: lens.camera.count > 1
        icon: "switch"
        word: Texts.switchCamera
        onTapped: lens.camera.isFront = !lens.camera.isFront
      }
    }
    Tool {
      objectName: "album"
      kind: panel.sees ? "secondary" : "primary"
      icon: "album"
      word: Texts.album
      onTapped: panel.albumAsked()
    }
    Tool {
      objectName: "takePhoto"
      visible: panel.sees
      kind: "primary"
      sound: ""
      icon: "camera"
      word: Texts.takePhoto
      onTapped: panel.goOn()
    }
  }
}
