pragma ComponentBehavior: Bound
import QtQuick
import Darts.Engine
import Darts.Ui
import Darts.Shell

// The one road of every picture: album or camera, the editor, "Use". It lies over the screen that wants a photo, which
// begins with `chooser.Ask()`, `ChoicePhoto()` or `OpenCamera()`.
Item {
  id: road
  readonly property alias chooser: chooser
  signal chosen(var photo)  // a QImage of 512 by 512 pixels
  anchors.fill: parent

  Album {
    id: gallery
  }
  UIPhotoEditorContriller {
    id: framing
    ground: Theme.fieldPressed
    onPhotoSelected: photo => road.chosen(photo)
  }
  PlayerPhotoChooser {
    id: chooser
    album: gallery
    editor: framing
  }
  Repeater {
    model: chooser.isCameraOpen ? 1 : 0

    PhotoCamera {
      id: panel
      onWentBack: chooser.ClickBack()
      onAlbumAsked: chooser.ChoicePhoto()
      onTaken: (camera, quarters) => chooser.ClickHeadIconCamera(camera, quarters)

      ScreenKeys {
        onBack: panel.wentBack()
        onOk: panel.goOn()
      }
    }
  }
  Repeater {
    model: gallery.isOpen ? 1 : 0

    Item {
      anchors.fill: parent

      PressShield {
      }
      ScreenKeys {
        onBack: chooser.ClickBack()
      }
    }
  }
  Repeater {
    model: gallery.isReading || String(framing.source) !== "" ? 1 : 0

    PhotoEditor {
      editor: framing
      flashes: chooser.isFromCamera
      onWentBack: chooser.ClickBack()

      ScreenKeys {
        onBack: chooser.ClickBack()
        onOk: framing.SetPhoto()
      }
    }
  }
}
