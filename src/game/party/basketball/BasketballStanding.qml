pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// The ranking as it stands after each ball.
Item {
  id: board
  required property GameScreenState screen
  property var order: []  // the sides, the leader first
  readonly property int columns: Theme.portrait && order.length > 2 ? 2 : 1
  readonly property int rows: Math.max(1, Math.ceil(order.length / columns))
  Layout.fillWidth: true
  Layout.fillHeight: true

  Repeater {
    model: board.order.length
    Item {
      id: line
      required property int index
      readonly property SideState side: board.screen.sides[board.order[index] ?? 0]
      readonly property color ink: Theme.players[side.color]
      objectName: "standing" + index
      x: Math.floor(index / board.rows) * (width + Theme.space)
      y: index % board.rows * height
      width: (board.width + Theme.space) / board.columns - Theme.space
      height: board.height / board.rows

      Photo {
        id: photo
        anchors.verticalCenter: parent.verticalCenter
        visible: !line.side.live
        width: Math.min(0.84 * line.height, 0.2 * line.width)
        name: line.side.name
        source: line.side.photo
        color: line.ink
      }
      LivePicture {
        id: live
        anchors.verticalCenter: parent.verticalCenter
        width: Math.min(1.33 * height, 0.36 * line.width)
        height: Math.min(line.height - Theme.gap / 2, 0.36 * line.width)
        seat: line.side.live
        player: line.ink
      }
      Column {
        x: (line.side.live ? live : photo).width + Theme.gap
        anchors.verticalCenter: parent.verticalCenter

        FitWords {
          objectName: "name"
          visible: !line.side.live || live.height < 3 * Theme.caption  // too small to read the name in it
          width: score.x - parent.x - Theme.gap
          text: line.side.name
          color: line.ink
          font.pixelSize: Math.max(1, Math.min(Theme.heading, (own.visible ? 0.46 : 0.7) * line.height))
        }
        Figures {
          id: own
          objectName: "figure"
          visible: text !== ""
          size: Math.min(Theme.caption, 0.3 * line.height)
          text: line.side.line ?? ""
          color: Theme.quiet
        }
      }
      Figures {
        id: score
        objectName: "score"
        x: line.width - width
        anchors.verticalCenter: parent.verticalCenter
        size: Math.min(0.76 * line.height, 0.2 * line.width)
        text: line.side.score
        color: line.ink
      }
    }
  }
}
