import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// A leg with its number above its game, once it has one.
Rectangle {
  id: chip
  property int number
  property var leg  // as MatchSeries::Shown gives it
  property bool chosen
  property real size: Theme.caption  // of its game's letters
  readonly property string text: leg?.name ?? ""
  readonly property string name: text || Texts.fill(Texts.leg, number)
  color: chosen ? Theme.lamp : Theme.field

  ColumnLayout {
    anchors.centerIn: parent
    width: parent.width - Theme.gap / 2
    height: parent.height - Theme.gap / 3
    spacing: 0

    Words {
      Layout.alignment: Qt.AlignCenter
      text: chip.text ? chip.number + (chip.leg.variant && " ·" + chip.leg.variant) : ""
      visible: text !== ""
      color: Theme.quiet
      font.pixelSize: 0.8 * Theme.caption
    }
    FitWords {
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.preferredWidth: 1
      horizontalAlignment: Text.AlignHCenter
      verticalAlignment: Text.AlignVCenter
      fontSizeMode: Text.Fit
      lineHeight: 0.85
      text: GroupWords.linesOf(SeatWords.breakable(chip.name), width / chip.size)
      color: chip.chosen ? Theme.ink : chip.text && !chip.leg.isOpen ? Theme.lamp : Theme.quiet
      font.pixelSize: chip.size
    }
  }
}
