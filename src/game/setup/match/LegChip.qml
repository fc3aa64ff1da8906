import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// A leg with its number and its game, once it has one.
Rectangle {
  id: chip
  property int number
  property var leg  // as MatchSeries::Shown gives it
  property bool chosen
  readonly property string text: leg?.name ?? ""
  readonly property string name: text || Texts.fill(Texts.leg, number)
  readonly property bool isFlat: height < 2.2 * Theme.caption  // the number stands beside the game, not above it
  color: chosen ? Theme.lamp : Theme.field

  GridLayout {
    anchors.centerIn: parent
    width: parent.width - Theme.gap / 2
    height: chip.isFlat ? implicitHeight : parent.height - Theme.gap / 3
    columns: chip.isFlat ? 2 : 1
    rowSpacing: 0
    columnSpacing: Theme.gap / 2

    Words {
      Layout.alignment: Qt.AlignCenter
      text: chip.text ? chip.number + (chip.leg.variant && " ·" + chip.leg.variant) : ""
      visible: text !== ""
      color: Theme.quiet
      font.pixelSize: 0.8 * Theme.caption
    }
    FitWords {
      Layout.fillWidth: true
      Layout.fillHeight: !chip.isFlat
      Layout.preferredWidth: 1
      horizontalAlignment: chip.isFlat ? Text.AlignLeft : Text.AlignHCenter
      verticalAlignment: Text.AlignVCenter
      fontSizeMode: chip.isFlat ? Text.HorizontalFit : Text.Fit
      wrapMode: chip.isFlat ? Text.NoWrap : SeatWords.wrapModeOf(text)
      lineHeight: 0.85
      text: chip.isFlat ? chip.name : SeatWords.linesOf(chip.name)
      color: chip.chosen ? Theme.ink : chip.text && !chip.leg.isOpen ? Theme.lamp : Theme.quiet
      font.pixelSize: Theme.caption
    }
  }
}
