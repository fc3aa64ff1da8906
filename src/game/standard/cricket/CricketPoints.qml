pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The points of all who don't throw, who throws next first; by hand no lamp shows the thrower's, and his are the first. One has
// 501's card; several stand side by side, in a narrow column below each other.
Item {
  id: points
  required property GameScreenState screen
  required property int thrower
  readonly property int first: screen.isScoreBoard ? 0 : 1
  readonly property int count: Math.max(0, screen.sideCount - first)
  readonly property real column: (width + Theme.gap) / count - Theme.gap
  readonly property bool isUpright: count > 1 && width > 2 * height && column > 150 * Theme.unit
  readonly property size card: isUpright ? Qt.size(column, height) : Qt.size(width, height / count)
  // The glasses of a drinking series take some room, and say the names again.
  readonly property real largestName: screen.seriesGame ? Theme.body : Theme.heading
  readonly property real nameSize: isUpright ? GroupWords.nameSize(GameWords.names(screen), column - Theme.gap, largestName) : Math.min(Theme.heading, 0.8 * card.height)

  function placeOf(index: int): int {
    return (thrower + first + index) % screen.sideCount;
  }

  Repeater {
    model: points.count === 1 ? 1 : 0
    PlayerCard {
      readonly property SideState side: points.screen.sides[points.placeOf(0)]
      objectName: "side" + points.placeOf(0)
      figure.objectName: "score"
      width: points.width
      height: points.height
      figureSize: Math.min(0.9 * height, 218 * Theme.unit, 1.1 * width / Math.max(3, score.length))
      name: side.name
      detail: GameWords.detail(points.screen, side)
      score: side.score
      player: side.isOut ? Theme.quiet : Theme.players[side.color]
    }
  }
  Repeater {
    model: points.count > 1 ? points.count : 0
    Item {
      id: card
      required property int index
      readonly property SideState side: points.screen.sides[points.placeOf(index)]
      readonly property color player: side.isOut ? Theme.quiet : Theme.players[side.color]
      objectName: "side" + points.placeOf(index)
      x: points.isUpright ? index * (width + Theme.gap) : 0
      y: points.isUpright ? 0 : index * height
      width: points.card.width
      height: points.card.height

      Figures {
        id: score
        objectName: "score"
        x: points.isUpright ? 0 : card.width - width
        y: (card.height - height) / 2 + (points.isUpright ? 0.4 * (points.largestName + Theme.gap) : 0)
        size: points.isUpright ? Math.min(card.height - 1.5 * points.largestName, card.width / 1.6) : Math.min(0.72 * card.height, 0.37 * card.width)
        room: points.isUpright ? card.width : 0.55 * card.width
        text: card.side.score
        color: card.player
      }
      FitWords {
        objectName: "name"
        width: (points.isUpright ? card.width : score.x) - Theme.gap
        anchors {
          baseline: points.isUpright ? score.top : score.verticalCenter
          baselineOffset: points.isUpright ? -Theme.gap : 0.36 * font.pixelSize
        }
        text: card.side.name
        color: card.player
        font.pixelSize: points.nameSize
      }
    }
  }
}
