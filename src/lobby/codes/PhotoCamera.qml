import QtQuick
import QtQuick.Layouts
import Darts.Engine
import Darts.Ui
import Darts.Shell
import Darts.Lobby

// The camera for a guest's photo: the square in the lamp is what he gets.
Arena {
  id: panel
  property int quarters
  signal taken(CameraView camera, int quarters)
  objectName: "photoCamera"
  anchors.fill: parent
  inHand: true
  lamp: Lens {
    id: lens
    framed: true
    camera.isFront: true
    camera.rotation: 90 * panel.quarters
  }

  ScreenKeys {
    onBack: panel.wentBack()
    onOk: panel.taken(lens.camera, panel.quarters)
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    FitWords {
      Layout.fillWidth: true
      Layout.fillHeight: true
      text: Texts.smile
      font.pixelSize: Theme.title
    }
    ButtonRow {
      Layout.fillWidth: true
      enabled: lens.camera.count > 0
      texts: lens.camera.count > 1 ? [Texts.turnPhoto, Texts.switchCamera] : [Texts.turnPhoto]
      names: ["turnPhoto", "switchCamera"]
      onTapped: index => {
        if (index === 0)
          panel.quarters = (panel.quarters + 1) % 4;
        else
          lens.camera.isFront = !lens.camera.isFront;
      }
    }
    AppButton {
      objectName: "takePhoto"
      Layout.fillWidth: true
      enabled: lens.camera.count > 0
      kind: "primary"
      text: Texts.takePhoto
      onTapped: panel.taken(lens.camera, panel.quarters)
    }
  }
}
