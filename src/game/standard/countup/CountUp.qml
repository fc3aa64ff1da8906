pragma ComponentBehavior: Bound
import QtQuick
import Darts.Game

CountUpLayout {
  id: scene
  game: GameCountUp {
  }
  rulePanel: BullRules {
    frame: scene
  }
}
