pragma ComponentBehavior: Bound
import QtQuick
import Darts.Game

// Shanghai. The slots show what is missing for one, and a paper in the lamp's foot what is there.
LocalGame {
  id: scene
  objectName: "shanghai"
  lampShare: 0.44
  game: Game_Shanghai {
    id: rules
  }
  rulePanel: BullRules {
    frame: scene
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    hasFoot: true
    block.average: ""

    ShanghaiPaper {
      marks: rules.paperMarks
    }
    ShanghaiShow {
      visible: rules.paperMarks === 3
      color: thrower.color
      word: scene.screen.gameName
    }
  }

  TurnColumn {
    frame: scene

    RivalsAndRounds {
      screen: scene.screen
    }
  }
}
