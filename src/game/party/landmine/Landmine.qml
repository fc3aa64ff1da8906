pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Landmine. The minefield stands in the lamp's place, with the thrower's lives in its bull.
LocalGame {
  id: scene
  readonly property SideState thrower: screen.sides[screen.throwingSide]
  objectName: "landmine"
  lampShare: screen.sideCount > 2 ? 0.45 : 0.48
  promptFigure: (screen.turnScore > 0 ? "+" : "") + screen.turnScore
  game: GamePartyLandmine {
    id: mines
  }
  rulePanel: BullRules {
    frame: scene
  }
  lamp: [
    MinefieldView {
      id: field
      anchors.fill: parent
      owners: mines.owners
      counts: mines.counts
      explosion: mines.explosion
      color: Theme.players[scene.thrower.color]
      on: GameWords.isLampOn(scene.screen)

      FitWords {
        objectName: "name"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 0.19 * parent.height - height / 2
        width: 0.62 * parent.width
        horizontalAlignment: Text.AlignHCenter
        text: scene.thrower.name
        color: field.ink
        font.pixelSize: 0.13 * parent.height
      }
      Figures {
        objectName: "score"
        anchors.horizontalCenter: parent.horizontalCenter
        y: 0.29 * parent.height
        size: 0.42 * parent.height
        room: 0.7 * parent.width
        text: scene.thrower.score
        color: field.ink
      }
      HitEffectHost {
      }
    },
    Row {
      anchors.right: parent.right
      anchors.bottom: parent.bottom
      spacing: Theme.gap / 2

      Drawing {
        anchors.verticalCenter: parent.verticalCenter
        width: Theme.heading
        name: "mine"
      }
      Words {
        objectName: "mineCount"
        font.pixelSize: Theme.heading
        text: "x" + mines.BombCount
      }
    }
  ]

  TurnColumn {
    frame: scene
    slotHeight: 170 * Theme.unit
    slots.badges: Array.from(mines.rounds[scene.screen.round - 1] ?? [], lives => lives === "+1" ? "heart" : lives === "-2" ? "mine" : "")

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      Standings {
        screen: scene.screen
        hasRounds: false
      }
      PracticeRounds {
        visible: !screen.seriesGame
        Layout.fillWidth: true
        screen: scene.screen
        rounds: mines.rounds
        lines: 3
      }
    }
  }
}
