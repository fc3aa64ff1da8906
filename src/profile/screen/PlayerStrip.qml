pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Whose figures to show. Who is offline can't be chosen.
Flickable {
  id: strip
  property var players: []  // {name, photo, isOnline}, or {} for an empty slot
  property int chosen
  readonly property real tileWidth: 1.12 * Theme.touch
  readonly property real nameSize: Math.max(0.75 * Theme.caption, GroupWords.sizeOf(Array.from(players, player => player.name ?? ""), tileWidth - Theme.gap, Theme.caption))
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
