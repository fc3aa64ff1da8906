pragma ComponentBehavior: Bound
import QtQuick
import Darts.Game

ZeroOneLayout {
  id: scene
  game: GameZeroOne {
  }
  rulePanel: ZeroOneRules {
    frame: scene
  }
}
