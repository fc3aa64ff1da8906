import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Count-Up. The Cricket kind shows the round's target beside the other players, and marks in place of round scores.
LocalGame {
  id: scene
  readonly property bool isForMarks: screen.isShowMPR
  objectName: "countUp"
  lampShare: 0.44
  game: GameCountUp {
  }
  rulePanel: BullRules {
    frame: scene
  }
  lamp: ThrowerLamp {
    screen: scene.screen

    BigMarks {
      screen: scene.screen
    }
  }

  TurnColumn {
    frame: scene
    slots.aims: scene.isForMarks ? [] : scene.screen.aims

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      RowLayout {
        spacing: Theme.gap

        RoundTarget {
          visible: scene.isForMarks
          Layout.preferredWidth: (scene.screen.sideCount > 2 ? 0.27 : 0.33) * Theme.columnWidth
          Layout.fillHeight: true
          text: scene.screen.aims[0] ?? ""
        }
        Standings {
          screen: scene.screen
          hasRounds: !scene.isForMarks
        }
      }
      MarkHistory {
        visible: scene.isForMarks
        Layout.fillWidth: true
        screen: scene.screen
      }
    }
  }
}
