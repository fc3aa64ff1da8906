import QtQuick

// A disabled button loses its field.
// kind: "primary" is lit, once a screen at most; "secondary" is not; "ink" and "shade" are the same two on light; "plain" has no field.
Rectangle {
  id: button
  property string text
  property string kind: "secondary"
  property bool large
  property real size: large ? Theme.heading : Theme.body  // of its letters
  property alias sound: touch.sound
  readonly property bool pressed: touch.down
  readonly property color resting: kind === "primary" ? Theme.lamp : kind === "ink" ? Theme.ink : kind === "shade" ? Theme.lampPressed : kind === "plain" ? Theme.out : Theme.field
  signal tapped

  implicitWidth: Math.max(Theme.touch, label.implicitWidth + 2 * Theme.space)
  implicitHeight: Theme.touch
  color: !enabled ? Theme.out : !pressed ? resting : kind === "primary" ? Theme.lampPressed : Theme.fieldPressed
  Behavior on color {
    enabled: button.visible
    ColorAnimation {
      duration: Theme.press
    }
  }

  FitWords {
    id: label
    anchors {
      fill: parent
      leftMargin: Theme.gap / 2
      rightMargin: Theme.gap / 2
    }
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    text: button.text
    font.pixelSize: button.size
    color: !button.enabled ? Theme.quiet : button.kind === "primary" || button.kind === "shade" && !button.pressed ? Theme.ink : Theme.lamp
  }
  Pressable {
    id: touch
    sound: button.kind === "primary" || button.kind === "ink" ? "submit" : "select"
    onTapped: button.tapped()
  }
}
