pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// One player's result. `block`: {place, name, photo, color, statistics, figure, figureName, awards, coins, mark}
// Each of the awards has a value, and a name or, if all games know it, an `award`.
RowLayout {
  id: row
  required property var block
  property bool roomy
  property real shrink: 1  // of its words and its picture, where the rows would not fit otherwise
  readonly property color player: Theme.players[block.color]
  readonly property real awardSize: shrink * (roomy ? Theme.body : Theme.caption)
  spacing: Theme.gap

  Item {
    Layout.alignment: Qt.AlignTop
    Layout.preferredWidth: 0.55 * Theme.figure
    Layout.preferredHeight: head.height
    Figures {
      objectName: "place"
      anchors.centerIn: parent
      text: row.block.place
      color: row.player
    }
  }
  ColumnLayout {
    spacing: row.roomy ? Theme.gap / 2 : Theme.wire

    RowLayout {
      id: head
      Layout.fillHeight: false
      spacing: Theme.gap

      Photo {
        Layout.preferredWidth: row.shrink * (row.roomy ? 1.6 : 1.25) * Theme.figure
        Layout.preferredHeight: Layout.preferredWidth
        name: row.block.name
        source: row.block.photo
        color: row.player
      }
      ColumnLayout {
        spacing: -Theme.wire
        FitWords {
          objectName: "name"
          Layout.fillWidth: true
          text: row.block.name
          minimumPixelSize: row.shrink * Theme.caption
          font.pixelSize: row.shrink * Theme.heading
          color: row.player
        }
        FitWords {
          objectName: "statistics"
          Layout.fillWidth: true
          text: GameWords.line([...row.block.statistics, row.block.figureName === Texts.pointsScored ? "" : row.block.figureName])
          font.pixelSize: row.shrink * Theme.caption
        }
      }
      GoldFX {
        size: 0.8 * Theme.figure
        coins: row.block.coins ?? 0
      }
      Figures {
        objectName: "figure"
        size: (row.roomy ? 1.3 : 1) * Theme.figure
        room: (row.roomy ? 2.6 : 2.1) * Theme.figure
        text: row.block.figure
        color: row.player
      }
    }
    Flow {
      objectName: "awards"
      visible: row.block.awards.length > 0 || mark.text !== ""
      Layout.fillWidth: true

      Words {
        id: mark
        objectName: "mark"
        visible: text !== ""
        leftPadding: Theme.gap / 2
        rightPadding: 1.75 * Theme.gap
        text: row.block.mark ?? ""
        font.pixelSize: row.awardSize
        color: Theme.ink

        Rectangle {
          z: -1
          width: parent.width - 1.25 * Theme.gap
          height: parent.height
          color: row.player
        }
      }
      Repeater {
        model: row.block.awards
        Row {
          id: award
          required property var modelData
          spacing: Theme.gap / 2
          rightPadding: 1.25 * Theme.gap

          Words {
            id: label
            // A colon keeps a number in the name apart from the value.
            text: award.modelData.name?.replace(/.*\d.*/, "$&:") ?? GameWords.award(award.modelData.award)
            font.pixelSize: row.awardSize
            color: Theme.quiet
          }
          Words {
            anchors.baseline: label.baseline
            text: award.modelData.value
            font.pixelSize: row.awardSize
            color: row.player
          }
        }
      }
    }
  }
}
