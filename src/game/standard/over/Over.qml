import QtQuick
import Darts.Ui
import Darts.Game

// Over. The lamp holds the total to beat, the thrower's lives, and his tower with its cat.
LocalGame {
  id: scene
  objectName: "over"
  lampShare: screen.sideCount > 2 ? 0.44 : 0.48
  promptNote: rules.isLost ? Texts.lifeLost : ""
  game: Game_Over {
    id: rules
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    hasScore: false
    hasFoot: true

    OverFace {
      name: thrower.side.name
      target: rules.target
      total: scene.screen.turnScore
      lives: thrower.side.score
      isLost: rules.isLost
      ink: thrower.ink
    }
  }

  PracticeColumn {
    id: column
    frame: scene
    game: rules

    OverRivals {
      screen: scene.screen
    }
  }
  OverPassButton {
    visible: rules.passTotal > 0
    y: column.slots.y
    width: column.slots.width
    height: column.slots.height
    total: rules.passTotal
    seconds: rules.passSeconds
    onTapped: rules.HitPass()
  }
}
