import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Bull Hunter. The lamp counts the thrower's hits, and goes out with him.
LocalGame {
  id: scene
  readonly property BullHunterScreenState hunt: hunter.hunt
  objectName: "bullHunter"
  lampShare: 0.44
  promptNote: hunt.isRevived ? Texts.allBackIn : hunt.isFailed ? Texts.isOut : ""
  game: GameBullHunter {
    id: hunter
  }
  rulePanel: BullRules {
    frame: scene
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    on: !scene.hunt.isFailed
    block.score: String(side.score).padStart(2, "0")
    block.average: GameWords.line([Texts.fill(Texts.huntPoints, scene.hunt.bullScore), GameWords.average(screen, side)])
    signs: scene.hunt.isFailed ? Texts.isOut : Texts.hits

    Flames {
      level: thrower.on ? scene.hunt.flames : 0
    }
  }

  TurnColumn {
    frame: scene

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      Standings {
        screen: scene.screen
        hasRounds: false
      }
      MarkHistory {
        Layout.fillWidth: true
        screen: scene.screen
      }
    }
    ChallengerCard {
      visible: scene.hunt.isChallengerShown
      anchors.fill: parent
      side: thrower.side
    }
  }
}
