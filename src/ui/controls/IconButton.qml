import QtQuick
import QtQuick.Layouts

// A button with a sign, and a word beside it where there is one.
AppButton {
  id: button
  property alias icon: sign.name
  property alias struck: sign.struck
  property string word
  implicitWidth: Theme.touch

  RowLayout {
    anchors.centerIn: parent
    width: Math.min(implicitWidth, parent.width - Theme.gap)
    spacing: Theme.gap

    LineIcon {
      id: sign
      color: !button.enabled || button.kind === "plain" ? Theme.quiet : button.kind === "primary" ? Theme.ink : Theme.lamp
    }
    FitWords {
      visible: text !== ""
      Layout.fillWidth: true
      verticalAlignment: Text.AlignVCenter
      text: button.word
      color: sign.color
    }
  }
}
