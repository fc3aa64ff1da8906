pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The bar: everybody's glass and beers, in throwing order. The thrower's field has his colour.
RowLayout {
  id: strip
  property var sides: []  // for each player or team {players: [{name, photo}], color, cups}
  property int current: -1
  property bool named       // where nothing above it says in the same order whose glass it is
  objectName: "drinkStrip"
  spacing: Theme.wire
  Layout.fillHeight: false
  Layout.preferredHeight: Math.min(140 * Theme.unit, 0.2 * Theme.columnWidth) + (named ? 1.2 * Theme.caption : 0)

  Repeater {
    model: strip.sides
    Rectangle {
      id: seat
      required property int index
      required property var modelData
      readonly property color player: Theme.players[modelData.color]
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.preferredWidth: 1
      color: index === strip.current ? Theme.dim(player, 0.34) : Theme.field

      FitWords {
        id: name
        visible: strip.named
        x: Theme.wire
        y: Theme.gap / 2
        width: parent.width - 2 * x
        height: visible ? 1.2 * Theme.caption : 0
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        text: Array.from(seat.modelData.players, each => each.name).join(" & ")
        color: seat.index === strip.current ? Theme.lamp : seat.player
        font.pixelSize: Theme.caption
      }
      DrinkTally {
        anchors {
          centerIn: parent
          verticalCenterOffset: name.height / 2 - 0.06 * size
        }
        size: Math.min(0.8 * (parent.height - name.height), 0.55 * parent.width)
        cups: seat.modelData.cups
        color: seat.player
        mug.hollow: Theme.arena
      }
    }
  }
}
