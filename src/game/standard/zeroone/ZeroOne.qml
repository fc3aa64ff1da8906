import QtQuick
import Darts.Game

// 301 to 1501.
LocalGame {
  id: scene
  objectName: "zeroOne"
  game: GameZeroOne {
  }
  lamp: ThrowerLamp {
    screen: scene.screen
  }
  rulePanel: ZeroOneRules {
    frame: scene
  }

  TurnColumn {
    frame: scene
  }
}
