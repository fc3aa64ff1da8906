import QtQuick
import QtQuick.Layouts
import Darts.Ui

// The picture lies in the lamp, and the lit square is the photo. A finger moves it; two fingers, the wheel or the level zoom it.
Arena {
  id: panel
  required property UIPhotoEditorContriller editor
  property bool flashes  // the camera has just clicked
  readonly property bool hasPicture: picture.status === Image.Ready
  objectName: "photoEditor"
  anchors.fill: parent
  lampShare: 0.5
  lamp: PictureLamp {
    id: lens
    framed: true

    Rectangle {
      anchors.fill: parent
      color: Theme.fieldPressed
    }
    LampText {
      visible: !panel.hasPicture
      action: false
      ink: Theme.lamp
      above: Texts.loading
    }
    // The picture turns about the middle of the square, so its place is given as it was before the turns.
    Item {
      id: turned
      readonly property point shift: panel.editor.shift
      readonly property var place: [[shift.x, shift.y], [shift.y, -shift.x], [-shift.x, -shift.y], [-shift.y, shift.x]][panel.editor.quarters % 4]
      anchors.fill: parent
      rotation: 90 * panel.editor.quarters
      Behavior on rotation {
        enabled: panel.hasPicture
        NumberAnimation {
          duration: Theme.change
          easing.type: Easing.OutCubic
        }
      }

      Image {
        id: picture
        x: (parent.width - width) / 2 + turned.place[0] * lens.side
        y: (parent.height - height) / 2 + turned.place[1] * lens.side
        width: panel.editor.extent.width * lens.side
        height: panel.editor.extent.height * lens.side
        source: panel.editor.source
        cache: false
        mipmap: true
      }
    }
    Rectangle {
      visible: panel.flashes && opacity > 0
      anchors.fill: parent
      color: Theme.lamp
      NumberAnimation on opacity {
        to: 0
        duration: Theme.change
      }
    }
    PinchArea {
      property real lastDistance
      objectName: "picture"
      anchors.fill: parent
      onPinchStarted: pinch => lastDistance = distance(pinch.point1, pinch.point2)
      onPinchUpdated: pinch => spread(pinch.pointCount > 1 ? distance(pinch.point1, pinch.point2) : lastDistance)

      function distance(a: point, b: point): real {
        return Math.hypot(a.x - b.x, a.y - b.y) / Theme.unit;
      }
      function spread(to: real) {
        panel.editor.Pinch(to - lastDistance);
        lastDistance = to;
      }

      MouseArea {
        property point last
        anchors.fill: parent
        onPressed: mouse => last = Qt.point(mouse.x, mouse.y)
        onPositionChanged: mouse => {
          panel.editor.Pan((mouse.x - last.x) / lens.side, (mouse.y - last.y) / lens.side);
          last = Qt.point(mouse.x, mouse.y);
        }
        onWheel: wheel => panel.editor.Wheel(wheel.angleDelta.y / 120)
      }
    }
  }

  ColumnLayout {
    anchors.fill: parent
    enabled: panel.hasPicture
    spacing: Theme.gap

    FitWords {
      Layout.fillWidth: true
      text: Texts.yourPhoto
      font.pixelSize: Theme.title
    }
    Words {
      Layout.fillWidth: true
      Layout.fillHeight: true
      text: Texts.frameYourFace
      color: Theme.quiet
      wrapMode: Text.Wrap
    }
    Level {
      sliderName: "zoom"
      title: Texts.zoom
      value: panel.editor.level
      onMoved: value => panel.editor.SetLevel(value)
    }
    IconButton {
      objectName: "turn"
      Layout.fillWidth: true
      icon: "turn"
      word: Texts.turnPhoto
      onTapped: panel.editor.Rotate()
    }
    AppButton {
      objectName: "usePhoto"
      Layout.fillWidth: true
      kind: "primary"
      large: true
      text: Texts.use + "  →"
      onTapped: panel.editor.SetPhoto()
    }
  }
}
