import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Count-Up. The Cricket kind shows the round's target beside the other players, and marks in place of round scores.
GameStage {
  id: layout
  readonly property bool isForMarks: screen.isShowMPR
  objectName: "countUp"
  lampShare: 0.44
  lamp: ThrowerLamp {
    screen: layout.screen

    BigMarks {
      screen: layout.screen
    }
  }

  TurnColumn {
    frame: layout
    slots.aims: layout.isForMarks ? [] : layout.screen.aims

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      RowLayout {
        spacing: Theme.gap

        RoundTarget {
          visible: layout.isForMarks
          Layout.preferredWidth: (layout.screen.sideCount > 2 ? 0.27 : 0.33) * Theme.columnWidth
          Layout.fillHeight: true
          text: layout.screen.aims[0] ?? ""
        }
        Standings {
          screen: layout.screen
          hasRounds: !layout.isForMarks
          litAbove: layout.litAbove
        }
      }
      MarkHistory {
        visible: layout.isForMarks && !screen.seriesGame
        Layout.fillWidth: true
        screen: layout.screen
      }
    }
  }
}
