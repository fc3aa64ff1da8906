pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Hits, misses and hit rate of every side, each line in its colour.
Item {
  id: table
  required property GameScreenState screen
  property var counters: []                    // of each side: [hits, misses, rate]
  readonly property var edges: [0.36, 0.52, 0.73, 1]  // where the columns end
  readonly property real head: 1.15 * Theme.caption
  readonly property real line: Math.max(1, Math.min((height - head) / Math.max(1, screen.sideCount), 150 * Theme.unit))
  readonly property real figure: Math.min(0.74 * line, 0.13 * width)
  readonly property real nameSize: GroupWords.nameSize(GameWords.names(screen), edges[0] * width, Math.max(1, Math.min(Theme.heading, 0.8 * line)))
  Layout.fillWidth: true
  Layout.fillHeight: true

  Column {
    anchors.verticalCenter: parent.verticalCenter

    Item {
      width: table.width
      height: table.head
      Repeater {
        model: 3
        FitWords {
          required property int index
          x: table.edges[index + 1] * table.width - width
          width: (table.edges[index + 1] - (index ? table.edges[index] : 0)) * table.width - Theme.gap / 2
          horizontalAlignment: Text.AlignRight
          text: [Texts.hits, Texts.misses, Texts.hitRate][index]
          color: Theme.quiet
          font.pixelSize: Math.max(1, Math.min(0.85 * Theme.caption, 0.052 * table.width))
        }
      }
    }
    Repeater {
      model: table.screen.sideCount
      Item {
        id: row
        required property int index
        readonly property SideState side: table.screen.sides[index]
        objectName: "counters" + index
        width: table.width
        height: table.line

        FitWords {
          anchors.verticalCenter: parent.verticalCenter
          width: table.edges[0] * table.width
          text: row.side.name
          color: Theme.players[row.side.color]
          font.pixelSize: table.nameSize
        }
        Repeater {
          model: ["hits", "misses", "rate"]
          Figures {
            required property int index
            required property string modelData
            objectName: modelData
            x: table.edges[index + 1] * table.width - width
            y: (row.height - height) / 2
            size: index ? Math.min(table.figure, 0.062 * table.width) : table.figure
            room: (table.edges[index + 1] - table.edges[index]) * table.width
            text: (table.counters[row.index] ?? [])[index] ?? ""
            color: index ? Theme.quiet : Theme.players[row.side.color]
          }
        }
      }
    }
  }
}
