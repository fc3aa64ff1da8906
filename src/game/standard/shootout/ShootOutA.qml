import QtQuick
import Darts.Ui
import Darts.Game

// Shoot Out as a count-down: no block falls. Four numbers and the bull are lit, and others for every dart.
LocalGame {
  id: scene
  readonly property SideState side: screen.sides[screen.throwingSide]
  objectName: "shootOutA"
  lampShare: 0.46
  game: GamePracticeShootOutA {
    id: rules
  }
  lamp: ShootOutBoard {
    id: board
    color: Theme.players[scene.side.color]
    on: GameWords.isLampOn(scene.screen)
    standing: rules.area
    keepsDark: true

    ScoreBlock {
      name: scene.side.name
      score: scene.side.score
      average: GameWords.average(scene.screen, scene.side)
      inRule: ""
      outRule: ""
      ink: board.ink
    }
    HitEffectHost {
    }
  }

  PracticeColumn {
    frame: scene
    game: rules

    PracticeRivals {
      screen: scene.screen
    }
  }
}
