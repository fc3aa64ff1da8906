pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The points of all who don't throw, who throws next first; by hand no lamp shows the thrower's, and his are the first, on a
// field in his colour. One has 501's card; several stand side by side, in a narrow column below each other.
Item {
  id: points
  required property GameScreenState screen
  required property int thrower
  readonly property int first: screen.isScoreBoard ? 0 : 1
  readonly property int count: Math.max(0, screen.sideCount - first)
  readonly property real column: (width + Theme.gap) / count - Theme.gap
  readonly property bool isUpright: count > 1 && width > 2 * height && column > 120 * Theme.unit
  readonly property size card: isUpright ? Qt.size(column, height) : Qt.size(width, height / count)
  readonly property real edge: !screen.isScoreBoard ? 0 : count > 2 ? Theme.gap / 2 : Theme.gap  // of the thrower's field; all figures give it up
  // The glasses of a drinking series take some room, and say the names again.
  readonly property real largestName: screen.seriesGame ? Theme.body : Theme.heading
  readonly property real nameSize: isUpright ? GroupWords.nameSize(GameWords.names(screen), column - Math.max(Theme.gap, 2 * edge), largestName) : Math.min(Theme.heading, 0.8 * card.height)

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
      kind: points.screen.isScoreBoard ? "next" : "waiting"
      tappable: false
      figureSize: points.screen.isScoreBoard ? Math.min(figureShare * height, (upright ? 0.5 : 0.28) * width, 230 * Theme.unit) : Math.min(0.9 * height, 218 * Theme.unit, 1.1 * width / Math.max(3, score.length))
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
      readonly property bool isLit: index === 0 && points.screen.isScoreBoard
      readonly property real edge: isLit ? points.edge : 0
      readonly property real room: width - 2 * points.edge
      readonly property real tall: height - (points.count > 2 ? 0 : points.edge)  // half a gap is free above and below as it is
      objectName: "side" + points.placeOf(index)
      x: points.isUpright ? index * (width + Theme.gap) : 0
      y: points.isUpright ? 0 : index * height
      width: points.card.width
      height: points.card.height

      Rectangle {
        visible: card.isLit
        anchors.fill: parent
        color: card.player
      }
      Figures {
        id: score
        objectName: "score"
        x: points.isUpright ? card.edge : card.width - width - card.edge
        y: (card.height - height) / 2 + (points.isUpright ? 0.4 * (points.largestName + Theme.gap) : 0)
        size: points.isUpright ? Math.min(card.tall - 1.5 * points.largestName, card.room / 1.6) : Math.min(0.72 * card.height, 0.37 * card.room)
        room: points.isUpright ? card.room : 0.55 * card.room
        text: card.side.score
        color: card.isLit ? Theme.ink : card.player
      }
      FitWords {
        objectName: "name"
        x: card.edge
        width: points.isUpright ? card.width - Math.max(Theme.gap, 2 * card.edge) : score.x - card.edge - Theme.gap
        anchors {
          baseline: points.isUpright ? score.top : score.verticalCenter
          baselineOffset: points.isUpright ? -Theme.gap : 0.36 * font.pixelSize
        }
        text: card.side.name
        color: card.isLit ? Theme.ink : card.player
        font.pixelSize: points.nameSize
      }
    }
  }
}
