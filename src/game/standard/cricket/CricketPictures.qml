pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Live pictures in Cricket: the thrower's first, next to his lamp, then the others' with their points.
Item {
  id: row
  required property GameScreenState screen
  required property int thrower
  readonly property int count: screen.sideCount
  readonly property bool isUpright: count > 2 || screen.isScoreBoard || width < 1.8 * height  // the points stand below the pictures
  readonly property real column: (width + Theme.gap) / count - Theme.gap
  readonly property real picture: isUpright ? column : Math.min(height, 0.3 * width)

  Repeater {
    model: row.count
    Item {
      id: place
      required property int index
      readonly property SideState side: row.screen.sides[(row.thrower + index) % row.count]
      readonly property color player: side.isOut ? Theme.quiet : Theme.players[side.color]
      readonly property bool hasScore: index > 0 || row.screen.isScoreBoard
      objectName: "side" + (row.thrower + index) % row.count
      x: index * (row.picture + Theme.gap)
      width: row.isUpright || index === 0 ? row.picture : row.width - x
      height: row.height

      Rectangle {
        id: view
        y: row.isUpright ? 0 : (parent.height - height) / 2
        width: row.picture
        height: row.isUpright ? parent.height - (place.hasScore ? score.height + Theme.gap / 2 : 0) : width
        color: Theme.field

        FitWords {
          objectName: "name"
          visible: !place.side.live
          x: Theme.wire
          width: parent.width - 2 * x
          height: parent.height
          horizontalAlignment: Text.AlignHCenter
          verticalAlignment: Text.AlignVCenter
          text: place.side.name
          color: place.player
          font.pixelSize: Theme.caption
        }
        LivePicture {
          anchors.fill: parent
          seat: place.side.live
          player: place.player
        }
      }
      Figures {
        id: score
        objectName: "score"
        visible: place.hasScore
        x: row.isUpright ? 0 : parent.width - width
        y: row.isUpright ? parent.height - height : (parent.height - height) / 2
        size: row.isUpright ? Math.min(0.5 * row.height, row.column / 1.6) : Math.min(0.8 * row.picture, (parent.width - row.picture - Theme.gap) / 1.6)
        room: row.isUpright ? parent.width : parent.width - row.picture - Theme.gap
        text: place.side.score
        color: place.player
      }
    }
  }
}
