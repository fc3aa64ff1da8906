pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The end of a ball game: the final score on the lamp, and beside it the two sides, their hits and a column for each inning.
LocalRanking {
  id: view
  readonly property var sides: Array.from([0, 1]).map(side => Array.from(view.blocks).filter(block => block.details.side === side).sort((a, b) => a.details.order - b.details.order))
  readonly property var firsts: sides.map(side => side[0]).filter(Boolean)  // partners have the same result
  readonly property var colors: firsts.map(block => Theme.players[block.color])
  readonly property var names: sides.map((side, index) => side.length > 1 ? Texts.team + " " + (index + 1) : side[0]?.name ?? "")
  readonly property int winner: blocks[0]?.details.side ?? 0
  inHand: true

  component Line: FitWords {
    horizontalAlignment: Text.AlignHCenter
  }

  face: [
    Ballplayer {
      x: 0.5 * parent.width
      y: 0.195 * parent.height
      size: 0.24 * parent.height
      lean: 0
      reach: 19
      legs: [-14, 10, 16, -12]
      arms: [-104, -30, 104, 30]
    },
    Line {
      objectName: "winnerName"
      x: 0.1 * parent.width
      y: 0.345 * parent.height - height / 2
      width: 0.8 * parent.width
      text: Texts.Join(view.names[view.winner], Texts.wins)
      color: Theme.ink
      font.pixelSize: 0.09 * parent.height
    },
    Figures {
      objectName: "finalScore"
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.43 * parent.height
      size: 0.265 * parent.height
      room: 0.8 * parent.width
      text: view.firsts.map(block => block.figure).join("-")
      color: Theme.ink
    }
  ]

  Repeater {
    model: view.firsts.length
    Rectangle {
      id: side
      required property int index
      readonly property color ink: index === view.winner ? Theme.ink : view.colors[index]
      objectName: "side" + index
      x: index * (width + Theme.wire)
      width: (parent.width - Theme.wire) / 2
      height: hits.y - Theme.gap
      color: index === view.winner ? view.colors[index] : Theme.field

      Column {
        anchors.centerIn: parent
        width: side.width - Theme.gap

        Line {
          objectName: "name"
          width: parent.width
          text: view.names[side.index]
          color: side.ink
          font.pixelSize: Theme.heading
        }
        Line {
          visible: view.sides[side.index].length > 1
          width: parent.width
          text: GameWords.line(view.sides[side.index].map(block => block.name))
          color: side.ink
          font.pixelSize: Theme.caption
        }
      }
      Row {
        anchors.right: parent.right

        Repeater {
          model: view.sides[side.index]
          GoldFX {
            required property var modelData
            size: Theme.body
            coins: modelData.coins
          }
        }
      }
    }
  }
  Column {
    id: hits
    y: 194 * Theme.unit
    width: parent.width
    height: table.y - y - Theme.gap

    Repeater {
      model: view.firsts[0]?.details.awards ?? []
      Item {
        id: award
        required property int index
        required property var modelData
        objectName: "award" + index
        width: hits.width
        height: hits.height / 4

        Line {
          anchors.centerIn: parent
          width: 0.55 * award.width
          text: Texts.get(award.modelData.text)
          color: Theme.quiet
        }
        Repeater {
          model: view.firsts.length
          Figures {
            required property int index
            objectName: "count" + index
            x: index ? award.width - width : 0
            anchors.verticalCenter: parent.verticalCenter
            size: Math.min(0.66 * award.height, Theme.figure)
            text: "×" + view.firsts[index].details.awards[award.index].count
            color: view.colors[index]
          }
        }
      }
    }
  }
  RoundTable {
    id: table
    objectName: "innings"
    anchors.bottom: parent.bottom
    width: parent.width
    shown: heads.length
    current: -1
    heads: Array.from(Array(Math.max(9, scores[0]?.length ?? 0)).keys(), inning => inning + 1)
    scores: view.firsts.map(block => Array.from(block.details.innings))
    players: view.colors
  }
}
