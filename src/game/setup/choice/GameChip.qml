import QtQuick
import Darts.Ui
import Darts.Game.Setup

// A game to choose: a number stands in figures, a name in words.
ToggleChip {
  id: chip
  property string name
  readonly property bool isNumber: Number(name) > 0
  readonly property color ink: chosen ? Theme.ink : Theme.lamp
  sound: "select"

  Figures {
    visible: chip.isNumber
    anchors.centerIn: parent
    text: chip.name
    size: 0.8 * Theme.figure
    room: chip.width - Theme.space
    color: chip.ink
  }
  FitWords {
    visible: !chip.isNumber
    anchors.fill: parent
    anchors.margins: Theme.gap / 2
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    fontSizeMode: Text.Fit
    wrapMode: SeatWords.wrapModeOf(text)
    lineHeight: 0.9
    text: SeatWords.linesOf(chip.name)
    color: chip.ink
  }
}
