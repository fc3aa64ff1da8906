import QtQuick

// One choice out of a group: lit when it is chosen.
Rectangle {
  id: chip
  property string text
  property bool chosen
  signal tapped

  implicitHeight: Theme.touch
  color: chosen ? Theme.lamp : touch.pressed ? Theme.fieldPressed : Theme.field
  Behavior on color {
    ColorAnimation {
      duration: Theme.press
    }
  }

  Words {
    anchors {
      fill: parent
      leftMargin: Theme.gap / 4
      rightMargin: Theme.gap / 4
    }
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    fontSizeMode: Text.HorizontalFit
    minimumPixelSize: 10
    text: chip.text
    color: chip.chosen ? Theme.ink : Theme.lamp
    font.pixelSize: Theme.caption
  }
  TapHandler {
    id: touch
    onTapped: chip.tapped()
  }
}
