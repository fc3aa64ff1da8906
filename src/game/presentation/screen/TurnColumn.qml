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
  anchors.fill: parent

  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    TurnTitle {
      id: title
      screen: column.frame.screen
    }
    TurnSlots {
      id: slots
      visible: column.hasSlots
      Layout.maximumHeight: column.slotHeight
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
      Layout.maximumHeight: (named ? 0.17 : 0.1) * column.height
      sides: column.frame.screen.drinkSides
      named: column.hasSlots && !Theme.portrait
      current: column.frame.screen.throwingSide
    }
    TurnButtons {
      frame: column.frame
    }
  }
}
