pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// After a short game the lamp is for all who are safe. Then the rows come: who does not drink stands in the light, the others get their cups poured.
Arena {
  id: result
  property string gameName
  // Sides as DrinkStrip takes them, with the cups from before, and: score, or a sign in its place; change, in cups; rank,
  // which is "spared", "drinks", "draw" or "". In a series also: place; after, the cups once the odd ones are forgiven;
  // average, where it has decided.
  property var rows: []
  property string word: Texts.drawn  // where nobody is spared
  property real pourDelay: 1.5
  readonly property var spared: Array.from(rows).filter(row => row.rank === "spared")
  objectName: "drinkResult"
  back: ""
  inHand: true
  lampShare: 0.36

  // Each name stays whole, and may have a line of its own.
  function namesOf(players): string {
    const names = Array.from(players, player => player.name);
    return names.length > 1 ? names.map(name => name.replace(/ /g, "\u00a0").replace(/-/g, "\u2011")).join("\u00a0& ") : names[0];
  }

  component Names: Words {
    property string names
    property size room
    property real most
    width: room.width
    elide: Text.ElideRight
    lineHeight: 0.85
    text: GroupWords.linesOf(names, room.width / font.pixelSize)
    font.pixelSize: GroupWords.sizeInLines([names], room, most, lineHeight)
  }

  lamp: DrinkLamp {
    id: lamp
    readonly property var players: Array.from(result.spared).reduce((all, side) => all.concat(Array.from(side.players)), [])
    color: result.spared.length === 1 ? Theme.players[result.spared[0].color] : Theme.lamp
    chasing: players.length > 0

    Row {
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.27 * parent.height - height / 2
      height: Math.min(0.3, 0.62 / lamp.players.length) * parent.height
      spacing: Theme.wire
      Repeater {
        model: lamp.players
        Photo {
          required property var modelData
          width: parent?.height ?? 0
          name: modelData.name
          source: modelData.photo
          color: Theme.ink
          ink: lamp.color
        }
      }
    }
    Repeater {
      model: lamp.chasing ? [] : [-1, 1]
      Item {
        id: side
        required property int modelData
        readonly property real room: parent?.width ?? 0
        x: room / 2
        y: 0.13 * room
        width: 0.29 * room
        transform: Scale {
          xScale: side.modelData
        }
        DrinkMug {
          x: 0.05 * width
          width: parent.width
          rotation: -12
          level: 3
          glass: Theme.ink
          foam: Theme.lampPressed
        }
      }
    }
    Names {
      objectName: "subGameWinner"
      x: 0.07 * parent.width
      y: 0.57 * parent.height - height / 2
      room: Qt.size(parent.width - 2 * x, 0.27 * parent.height)
      most: 0.22 * parent.height
      horizontalAlignment: Text.AlignHCenter
      names: lamp.chasing ? result.namesOf(lamp.players) : result.word
      color: Theme.ink
    }
    FitWords {
      x: 0.15 * parent.width
      y: 0.72 * parent.height
      width: parent.width - 2 * x
      horizontalAlignment: Text.AlignHCenter
      text: !lamp.chasing ? result.gameName : lamp.players.length > 1 ? Texts.teamWins : Texts.wins
      color: Theme.ink
      font.pixelSize: 0.08 * parent.height
    }
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: 0
    Repeater {
      model: result.visible ? result.rows : []
      Item {
        id: line
        required property var modelData
        readonly property color player: Theme.players[modelData.color]
        readonly property real size: Math.min(0.62 * height, 0.22 * width)
        readonly property bool spared: modelData.rank === "spared" || modelData.rank === "draw"
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredHeight: 1
        Component.onCompleted: glass.Play(modelData.cups, modelData.after ?? modelData.cups + modelData.change, result.pourDelay)

        ResultCupAniController {
          id: glass
        }
        Item {
          width: parent.width
          height: 1.5 * line.size
          anchors.verticalCenter: parent.verticalCenter

          Rectangle {
            visible: line.spared
            anchors {
              fill: parent
              topMargin: 0.1 * line.size
              bottomMargin: 0.04 * line.size
              leftMargin: -Theme.gap
              rightMargin: -Theme.gap
            }
            color: Theme.dim(line.player, 0.24)
          }
          Row {
            id: who
            y: 0.22 * line.size
            height: 0.42 * line.size
            spacing: Theme.wire
            Repeater {
              model: line.modelData.players
              Photo {
                required property var modelData
                width: who.height
                name: modelData.name
                source: modelData.photo
                color: line.player
              }
            }
          }
          Names {
            x: who.width + Theme.gap
            anchors.verticalCenter: who.verticalCenter
            room: Qt.size(tally.x - x - Theme.gap, who.height)
            most: Theme.heading
            names: result.namesOf(line.modelData.players)
            color: line.player
          }
          Item {
            id: rank
            y: 0.8 * line.size
            width: who.height
            height: 0.54 * line.size
            Figures {
              visible: line.modelData.place > 1
              anchors.centerIn: parent
              size: 0.6 * rank.height
              text: line.modelData.place + "."
              color: Theme.quiet
            }
            Drawing {
              visible: !(line.modelData.place > 1)
              anchors.centerIn: parent
              name: line.modelData.rank ? "drink-rank-" + line.modelData.rank : ""
              width: rank.width
            }
          }
          Figures {
            id: score
            x: rank.width + Theme.gap
            y: rank.y
            size: rank.height
            room: change.x - x - Theme.gap
            text: line.modelData.score
            color: line.player
          }
          FitWords {
            objectName: "average"
            x: score.x + score.width + Theme.gap
            width: change.x - x - Theme.gap
            anchors.baseline: score.bottom
            text: line.modelData.average ?? ""
            color: Theme.quiet
            font.pixelSize: Theme.caption
          }
          DrinkSign {
            x: rank.width + Theme.gap
            y: rank.y
            width: rank.height
            kind: line.modelData.sign ?? ""
            player: line.player
          }
          Figures {
            id: change
            x: tally.x - width - 0.14 * line.size
            y: rank.y
            size: rank.height
            text: (line.modelData.change < 0 ? "" : "+") + line.modelData.change
            color: line.modelData.change ? Theme.lamp : Theme.quiet
          }
          DrinkTally {
            id: tally
            x: parent.width - 1.45 * size
            y: 0.34 * line.size
            size: line.size
            color: line.player
            cups: glass.cups
            mug.pouring: glass.pouring
          }
        }
      }
    }
  }
}
