pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// All who are not throwing, by name and score alone: below each other, or side by side where the lines would get too low.
// Who plays alone sees himself.
Item {
  id: rivals
  required property GameScreenState screen
  readonly property int count: screen.sideCount - 1
  readonly property bool upright: count > 1 && height / count < 100 * Theme.unit
  readonly property real nameSize: upright ? GroupWords.nameSize(GameWords.names(screen), width / count - Theme.gap, Theme.heading) : Theme.heading
  Layout.fillWidth: true
  Layout.fillHeight: true

  Repeater {
    model: rivals.count === 0 ? 1 : 0
    Standings {
      width: rivals.width
      height: rivals.height
      screen: rivals.screen
      hasRounds: false
    }
  }
  Repeater {
    model: Math.max(0, rivals.count)
    PlayerCard {
      required property int index
      readonly property SideState side: rivals.screen.sides[(rivals.screen.throwingSide + 1 + index) % rivals.screen.sideCount]
      objectName: "waiting" + index
      x: upright ? index * width : 0
      y: upright ? 0 : index * height
      width: rivals.width / (upright ? rivals.count : 1)
      height: rivals.height / (upright ? 1 : Math.max(1, rivals.count))
      figureSize: upright ? Math.min(height - 1.9 * Theme.body, 0.34 * width) : Math.min(0.66 * height, 0.28 * width, 170 * Theme.unit)
      upright: rivals.upright
      player: Theme.players[side.color]
      nameSize: rivals.nameSize
      name: side.name
      detail: side.partner && !upright && height > 150 * Theme.unit ? GameWords.detail(rivals.screen, side) : ""
      score: side.score
    }
  }
}
