pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Whose figures to show. Who is offline can't be chosen.
Flickable {
  id: strip
  property var players: []  // {name, photo, isOnline}, or {} for an empty slot
  property int chosen
  readonly property var names: Array.from(players, player => player.name ?? "")
  readonly property real nameSize: Math.max(0.6 * Theme.caption, GroupWords.sizeOf(names, tileWidth - Theme.gap, Theme.caption))
  // Long names widen all tiles a little before they get too small to read.
  readonly property real tileWidth: Math.max(1.12 * Theme.touch, Math.min(1.5 * Theme.touch, Math.ceil(0.75 * Theme.caption * GroupWords.longest(names) + Theme.gap)))
  signal picked(int index)
  height: Theme.touch + Theme.heading
  contentWidth: Math.max(width, row.width)
  interactive: row.width > width
  clip: interactive

  Row {
    id: row
    x: (strip.contentWidth - width) / 2
    spacing: Theme.wire

    Repeater {
      model: strip.players.length

      Tile {
        id: tile
        required property int index
        readonly property var player: strip.players[index] ?? ({})
        objectName: "player" + index
        visible: "name" in player
        enabled: player.isOnline === true
        width: strip.tileWidth
        height: strip.height - Theme.gap / 2
        name: player.name ?? ""
        nameSize: strip.nameSize
        chosen: index === strip.chosen
        sound: "option"
        onTapped: strip.picked(index)

        Photo {
          anchors.fill: parent
          name: tile.name
          source: tile.player.photo ?? ""
        }
      }
    }
  }
  ScrollMark {
    view: strip
    sideways: true
  }
}
