pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// All who are not throwing, in the order in which they will.
GridLayout {
  id: grid
  required property GameScreenState screen
  property bool upright: (Theme.columnWidth > 900 * Theme.unit || screen.seriesGame !== "" && width > 0.9 * Theme.columnWidth) && screen.sideCount > 2  // side by side
  readonly property real pictureWidth: Math.min(0.32 * Theme.columnWidth, 290 * Theme.unit)  // of a live one
  readonly property real nameSize: upright ? GroupWords.nameSize(GameWords.names(screen), (width + columnSpacing) / 3 - columnSpacing, Theme.heading) : Theme.heading
  visible: screen.sideCount > 1
  columns: upright ? 3 : 1
  rowSpacing: 0
  columnSpacing: Theme.gap

  Repeater {
    model: Math.max(0, grid.screen.sideCount - 1)
    PlayerCard {
      id: card
      required property int index
      readonly property SideState side: grid.screen.sides[(grid.screen.throwingSide + 1 + index) % grid.screen.sideCount]
      objectName: "waiting" + index
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.preferredWidth: 1
      upright: grid.upright
      apart: 0
      figureShare: upright ? 0.44 : grid.screen.sideCount === 2 ? 0.76 : 0.62
      player: side.isOut ? Theme.quiet : Theme.players[side.color]
      nameSize: grid.nameSize
      name: side.live ? "" : side.name
      detail: side.live || (upright ? height < 240 * Theme.unit : grid.screen.seriesGame && grid.screen.sideCount > 2) ? "" : GameWords.detail(grid.screen, side)
      score: side.live ? "" : side.score

      Repeater {
        model: card.side.live ? 1 : 0
        LiveCard {
          width: card.width
          height: card.height
          seat: card.side.live
          score: card.side.score
          detail: GameWords.detail(grid.screen, card.side)
          player: card.player
          upright: card.upright
          pictureWidth: grid.pictureWidth
        }
      }
    }
  }
}
