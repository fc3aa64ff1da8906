pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// The end of the evening: who drank least wins. Every place has its hen, from sober to asleep; of two teams the winner has the first, the loser the fourth.
// If it is left, nobody has won: there are places and beers so far, and the hen simply stands there.
LocalRanking {
  id: ranking
  // Partners have one colour, and share a row.
  readonly property var sides: {
    const all = Array.from(blocks);
    return [...new Set(all.map(block => block.color))].map(color => all.filter(block => block.color === color));
  }
  readonly property bool isLeft: result.isLeft
  property real sway
  function drunkBy(side: var): int {
    return 10 * side[0].details.beers + side[0].details.cups;
  }
  inHand: true

  NumberAnimation on sway {
    from: 0
    to: 1
    duration: 2000
    loops: 5
  }

  ColumnLayout {
    anchors.fill: parent
    spacing: 0
    Repeater {
      model: ranking.sides
      Item {
        id: line
        required property int index
        required property var modelData
        readonly property color color: Theme.players[modelData[0].color]
        readonly property int place: 1 + ranking.sides.filter(side => ranking.drunkBy(side) < ranking.drunkBy(modelData)).length  // also in a series that is left
        readonly property int stage: (ranking.sides.length === 2 ? 3 : 1) * (place - 1)  // how far gone the hen is
        readonly property real size: Math.min(0.88 * height, 0.24 * width)
        objectName: "rank" + index
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredHeight: 1

        Rectangle {
          objectName: "light"
          visible: line.place === 1 && !ranking.isLeft
          anchors.centerIn: parent
          width: parent.width + 2 * Theme.gap
          height: 1.12 * line.size
          color: Theme.dim(line.color, 0.24)
        }
        Figures {
          objectName: "place"
          x: 0.12 * line.size - width / 2
          anchors.verticalCenter: parent.verticalCenter
          text: line.place
          color: line.color
        }
        DrinkHen {
          id: hen
          x: 0.32 * line.size
          anchors.verticalCenter: parent.verticalCenter
          width: line.size
          mood: ranking.isLeft ? "" : ["first", "second", "third", "fourth"][line.stage]
          transformOrigin: Item.Bottom
          rotation: ranking.isLeft ? 0 : [0, 3, 9, 1][line.stage] * Math.sin(2 * Math.PI * ranking.sway)
        }
        Row {
          anchors.right: hen.right
          anchors.bottom: hen.bottom

          Repeater {
            model: line.modelData
            GoldFX {
              required property var modelData
              coins: modelData.coins
            }
          }
        }
        Column {
          x: hen.x + hen.width + Theme.gap
          anchors.verticalCenter: parent.verticalCenter
          width: beers.x - x - Theme.gap / 2
          spacing: Theme.gap / 2
          Repeater {
            model: line.modelData
            Row {
              id: player
              required property var modelData
              width: parent?.width ?? 0
              spacing: Theme.gap * 0.75
              Photo {
                id: photo
                width: Theme.heading
                anchors.verticalCenter: parent.verticalCenter
                name: player.modelData.name
                source: player.modelData.photo
                color: line.color
              }
              FitWords {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - x
                text: player.modelData.name
                color: line.color
                font.pixelSize: Theme.heading
              }
            }
          }
        }
        DrinkMug {
          id: beers
          x: parent.width - 1.05 * line.size
          y: (parent.height - 1.1 * height) / 2
          width: 0.66 * line.size
          level: line.modelData[0].details.cups
          beer: line.color
        }
        Figures {
          x: parent.width - 0.15 * line.size - width / 2
          anchors.verticalCenter: parent.verticalCenter
          size: (text.length > 1 ? 0.42 : 0.56) * line.size
          objectName: "beers"
          text: line.modelData[0].details.beers
        }
      }
    }
  }
}
