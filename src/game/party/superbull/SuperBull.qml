pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Super Bull. The lamp is the bull, and wears its horns.
LocalGame {
  id: scene
  objectName: "superBull"
  lampShare: 0.45
  game: GamePartySuperBull {
    id: bull
  }
  rulePanel: BullRules {
    frame: scene
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    hasScore: !ox.visible
    block.nameRoom: 0.33

    Drawing {
      visible: !ox.visible
      width: parent.width
      name: "ox-horns"
    }
    WildOx {
      id: ox
      level: bull.wildOx
      isRoaring: bull.isRoaring
      score: thrower.side.score
    }
  }

  TurnColumn {
    frame: scene
  }
}
