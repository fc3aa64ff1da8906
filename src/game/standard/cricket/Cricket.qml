pragma ComponentBehavior: Bound
import QtQuick
import Darts.Game

CricketLayout {
  id: scene
  game: GameCricket {
  }
  rulePanel: CricketRules {
    frame: scene
  }
}
