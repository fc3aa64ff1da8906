import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// While the frisbee flies its targets are lit twice: on the rim, to find them, and in the column, to read them.
LocalGame {
  id: scene
  objectName: "shootingFrisbee"
  lampShare: 0.43
  promptFigure: Array.from(screen.dartsCount).filter(Boolean).length
  game: Game_ShootingFrisbee {
    id: play
    onGunFired: sky.fire()
  }
  lamp: SportLamp {
    id: light
    screen: scene.screen

    FrisbeeSky {
      id: sky
      name: light.side.name
      hits: light.side.score
      light: light.face
      count: play.count
      flight: play.flight
      isShotDown: play.isShotDown
      word: play.verdict
    }
  }

  TurnColumn {
    frame: scene
    hasSlots: false

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      FrisbeeTargets {
        targets: play.targets
      }
      TurnSlots {
        Layout.preferredHeight: 150 * Theme.unit
        screen: scene.screen
      }
      Item {
        Layout.fillWidth: true
        Layout.fillHeight: true

        WaitingPlayers {
          anchors.fill: parent
          screen: scene.screen
          upright: screen.sideCount > 2
        }
      }
      FrisbeeRounds {
        visible: !screen.seriesGame
        screen: scene.screen
        player: light.color
      }
    }
  }
}
