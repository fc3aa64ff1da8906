pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The column of a game: round, darts, the other players, buttons. Children take the place of the other players.
Item {
  id: column
  required property GameScreen frame
  property bool hasSlots: true
  property alias slots: slots
  property real slotHeight: 0.26 * height  // at most
  property alias title: title
  property alias note: title.note  // in place of the game's name
  property alias standings: standings
  default property alias middle: own.data
  // The thrower's live picture stands beside round and darts; in a narrow column the darts go below it. A game that shows
  // the players in its own way shows their pictures too.
  readonly property LiveSeat live: own.children.length === 0 ? title.side.live : null
  readonly property bool isNarrow: Theme.columnWidth < 600 * Theme.unit
  readonly property real inset: live ? standings.pictureWidth + Theme.gap : 0
  anchors.fill: parent

  Repeater {
    model: column.live ? 1 : 0
    LivePicture {
      width: standings.pictureWidth
      height: column.isNarrow ? title.height : slots.y + slots.height
      seat: column.live
      player: slots.color
    }
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    TurnTitle {
      id: title
      Layout.leftMargin: column.inset
      Layout.minimumHeight: column.live && column.isNarrow ? standings.pictureWidth : 0
      inset: column.inset
      screen: column.frame.screen
      roundName: column.frame.roundName
    }
    TurnSlots {
      id: slots
      visible: column.hasSlots
      Layout.leftMargin: column.isNarrow ? 0 : column.inset
      Layout.maximumHeight: column.live ? Math.min(column.slotHeight, (Theme.columnWidth - column.inset) / (column.isNarrow ? 2 : 3.3)) : column.slotHeight
      screen: column.frame.screen
    }
    Item {
      Layout.fillWidth: true
      Layout.fillHeight: true

      Standings {
        id: standings
        visible: own.children.length === 0
        anchors.fill: parent
        screen: column.frame.screen
      }
      Item {
        id: own
        anchors.fill: parent
      }
      CallCard {
        anchors.fill: parent
        screen: column.frame.screen
      }
    }
    DrinkStrip {
      visible: sides.length > 0
      Layout.fillWidth: true
      Layout.maximumHeight: (column.hasSlots && !Theme.portrait ? 0.17 : 0.14) * column.height
      sides: column.frame.screen.drinkSides
      named: true
      current: column.frame.screen.throwingSide
    }
    TurnButtons {
      visible: !liveButtons.chosen
      frame: column.frame
    }
    LiveButtons {
      id: liveButtons
      Layout.fillWidth: true
      seats: Array.from(column.frame.screen.sides, side => side.live)
    }
  }
}
