import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Bull Hunter. The lamp counts the thrower's hits, and goes out with him.
GameStage {
  id: layout
  required property BullHunterScreenState hunt
  property bool isForPoints  // the scores are points, not hits
  objectName: "bullHunter"
  lampShare: 0.44
  promptNote: hunt.isRevived ? Texts.allBackIn : hunt.isFailed ? Texts.isOut : ""
  lamp: ThrowerLamp {
    id: thrower
    screen: layout.screen
    isPutOut: layout.hunt.isFailed
    block.score: String(side.score).padStart(layout.isForPoints ? 1 : 2, "0")
    block.average: GameWords.line([layout.isForPoints ? "" : Texts.fill(Texts.huntPoints, layout.hunt.bullScore), GameWords.average(screen, side)])
    signs: layout.hunt.isFailed ? Texts.isOut : layout.isForPoints ? Texts.pointsScored : Texts.hits

    Flames {
      level: thrower.on ? layout.hunt.flames : 0
    }
  }

  TurnColumn {
    frame: layout

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      Standings {
        screen: layout.screen
        hasRounds: false
      }
      MarkHistory {
        visible: !screen.seriesGame
        Layout.fillWidth: true
        screen: layout.screen
      }
    }
    ChallengerCard {
      visible: layout.hunt.isChallengerShown
      anchors.fill: parent
      side: thrower.side
    }
  }
}
