pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Game
import Darts.Ui

// All who are waiting in a game of Over, in the order in which they will throw.
Item {
  id: rivals
  required property GameScreenState screen
  property var totals  // of each side; without them, the scores of its round
  property var balls   // of each side; without them its score is its lives, else its sum
  readonly property int count: Math.max(0, screen.sideCount - 1)
  Layout.fillWidth: true
  Layout.fillHeight: true

  Repeater {
    model: rivals.count
    OverRival {
      required property int index
      readonly property int place: (rivals.screen.throwingSide + 1 + index) % (rivals.count + 1)
      readonly property SideState side: rivals.screen.sides[place]
      objectName: "waiting" + index
      y: index * height
      width: rivals.width
      height: rivals.height / Math.max(1, rivals.count)
      name: side.name
      color: Theme.players[side.color]
      lives: rivals.balls?.[place] ?? side.score
      total: rivals.totals?.[place] ?? side.roundScores[rivals.screen.round - 1] ?? 0
      sum: rivals.balls ? side.score : ""
    }
  }
}
