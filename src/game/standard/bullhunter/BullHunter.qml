pragma ComponentBehavior: Bound
import QtQuick
import Darts.Game

BullHunterLayout {
  id: scene
  hunt: hunter.hunt
  game: GameBullHunter {
    id: hunter
  }
  rulePanel: BullRules {
    frame: scene
  }
}
