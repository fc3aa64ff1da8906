pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Everybody's score of the sub-game, or his sign, each above his glass. In a narrow column they stand below each other.
GridLayout {
  id: table
  required property GameDrink game
  readonly property bool narrow: Theme.columnWidth < 170 * Theme.unit * game.sides.length
  columns: narrow ? 1 : game.sides.length
  columnSpacing: Theme.wire
  rowSpacing: Theme.wire

  Repeater {
    model: table.game.sides.length
    Item {
      id: seat
      required property int index
      readonly property SideState side: table.game.screen.sides[index]
      readonly property color color: Theme.players[side.color]
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.preferredWidth: 1

      FitWords {
        id: name
        y: table.narrow ? (seat.height - height) / 2 : score.y - height - Theme.gap / 2
        width: table.narrow ? score.x : seat.width
        height: Theme.line * font.pixelSize
        verticalAlignment: Text.AlignVCenter
        horizontalAlignment: table.narrow ? Text.AlignLeft : Text.AlignHCenter
        text: seat.side.name
        color: seat.color
        font.pixelSize: Math.max(1, Math.min(Theme.body, 0.8 * seat.height))
      }
      Item {
        id: score
        x: seat.width - width
        y: (seat.height - height + (table.narrow ? 0 : name.height + Theme.gap / 2)) / 2
        width: (table.narrow ? 0.4 : 1) * seat.width
        height: table.narrow ? Math.min(0.8 * seat.height, Theme.figure) : Math.min(seat.height - name.height - Theme.gap, 0.56 * seat.width, 160 * Theme.unit)

        Figures {
          objectName: "score" + seat.index
          anchors.centerIn: parent
          text: table.game.scores[seat.index] ?? ""
          size: Math.max(1, score.height)
          room: score.width - 1.5 * Theme.gap
          color: seat.color
        }
        DrinkSign {
          anchors.centerIn: parent
          width: score.height
          kind: table.game.signs[seat.index] ?? ""
          player: seat.color
        }
      }
    }
  }
}
