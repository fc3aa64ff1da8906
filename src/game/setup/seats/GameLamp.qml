import QtQuick
import Darts.Ui
import Darts.Game.Setup

// The game that is being set up, and for how many.
Lamp {
  id: lamp
  property string name
  property int players
  property bool isTeams
  readonly property bool isNumber: Number(name) > 0
  property string lineUp: SeatWords.lineUp(players, isTeams)
  anchors.fill: parent

  LampText {
    visible: lamp.isNumber
    action: lamp.action !== ""
    figure: lamp.name
    below: lamp.lineUp
  }
  Column {
    visible: !lamp.isNumber
    anchors.horizontalCenter: parent.horizontalCenter
    y: (lamp.action ? 0.42 : 0.5) * parent.height - height / 2
    width: 0.76 * parent.width
    spacing: 0.03 * parent.width

    // A long name takes two lines before it gets smaller.
    FitWords {
      width: parent.width
      height: 0.46 * parent.width
      horizontalAlignment: Text.AlignHCenter
      verticalAlignment: Text.AlignVCenter
      text: SeatWords.linesOf(lamp.name)
      color: Theme.ink
      fontSizeMode: Text.Fit
      wrapMode: SeatWords.wrapModeOf(text)
      lineHeight: 0.9
      font.pixelSize: Math.max(1, 0.2 * parent.width)
    }
    FitWords {
      width: parent.width
      horizontalAlignment: Text.AlignHCenter
      text: lamp.lineUp
      color: Theme.ink
      font.pixelSize: Math.max(1, 0.079 * parent.width)
    }
  }
}
