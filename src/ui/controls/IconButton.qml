import QtQuick

// A button with a sign, and a word beside it where there is one.
AppButton {
  id: button
  property alias icon: sign.name
  property alias struck: sign.struck
  property string word
  readonly property real wordRoom: width - 2 * Theme.gap - sign.width
  implicitWidth: Theme.touch

  Row {
    anchors.centerIn: parent
    spacing: Theme.gap

    LineIcon {
      id: sign
      anchors.verticalCenter: parent.verticalCenter
      color: !button.enabled || button.kind === "plain" ? Theme.quiet : button.kind === "primary" ? Theme.ink : Theme.lamp
    }
    FitWords {
      visible: text !== ""
      anchors.verticalCenter: parent.verticalCenter
      width: Math.min(implicitWidth, button.wordRoom)
      text: button.word
      font.pixelSize: button.size
      color: sign.color
    }
  }
}
