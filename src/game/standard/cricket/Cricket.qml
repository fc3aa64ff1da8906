import QtQuick
import Darts.Game

// Standard, cut-throat, no-score, random and hidden Cricket.
LocalGame {
  id: scene
  objectName: "cricket"
  lampShare: 0.42
  game: GameCricket {
  }
  lamp: CricketLamp {
    screen: scene.screen
  }
  rulePanel: CricketRules {
    frame: scene
  }

  CricketColumn {
    frame: scene
  }
}
