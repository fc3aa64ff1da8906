import QtQuick

// One choice out of a group: lit when it is chosen.
Rectangle {
  id: chip
  property string text
  property bool chosen
  property real size: Theme.caption  // of its letters
  property alias sound: touch.sound
  signal tapped

  implicitHeight: Theme.touch
  color: !enabled ? (chosen ? Theme.fieldPressed : Theme.out) : chosen ? Theme.lamp : touch.down ? Theme.fieldPressed : Theme.field
  Behavior on color {
    enabled: chip.visible
    ColorAnimation {
      duration: Theme.press
    }
  }

  FitWords {
    anchors {
      fill: parent
      leftMargin: Theme.gap / 4
      rightMargin: Theme.gap / 4
    }
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    text: chip.text
    lineHeight: text.includes("\n") ? 0.95 : 1
    color: !chip.enabled ? Theme.quiet : chip.chosen ? Theme.ink : Theme.lamp
    font.pixelSize: chip.size
  }
  Pressable {
    id: touch
    sound: "option"
    onTapped: chip.tapped()
  }
}
