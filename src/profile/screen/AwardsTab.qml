import QtQuick
import QtQuick.Layouts
import Darts.Ui

// All games together: level and win rate as bars, then bests and awards.
ColumnLayout {
  id: tab
  property var awards: ({})
  spacing: Theme.gap

  function rows(fields: var): var {
    return fields.map(field => [field[0], awards[field[1]] ?? ""]);
  }

  component Share: ColumnLayout {
    id: share
    property string name
    property string figure
    property real percent
    Layout.fillHeight: false
    spacing: Theme.gap / 3

    RowLayout {
      FitWords {
        Layout.fillWidth: true
        text: share.name
      }
      Figures {
        size: 0.5 * Theme.figure
        text: share.figure
      }
    }
    Rectangle {
      Layout.fillWidth: true
      implicitHeight: Theme.gap
      color: Theme.fieldPressed

      Rectangle {
        width: parent.width * share.percent / 100
        height: parent.height
        color: Theme.lamp
      }
    }
  }
  component Table: FigureTable {
    Layout.preferredWidth: 1
    shares: [5, 3]
    wraps: true
    leastRow: 0.6 * Theme.figure
  }

  Share {
    objectName: "levelBar"
    name: tab.awards.level ?? ""
    figure: tab.awards.expPercent ?? ""
    percent: Number(tab.awards.expBar ?? 0)
  }
  Share {
    objectName: "winRateBar"
    name: Texts.winRate
    figure: tab.awards.winRate ?? ""
    percent: Number(tab.awards.winRateBar ?? 0)
  }
  FieldRow {
    Layout.fillWidth: true
    Layout.preferredHeight: 150 * Theme.unit
    fields: [[tab.awards.totalGameCount, Texts.gamesPlayed], [tab.awards.winGameCount, Texts.gamesWon], [tab.awards.loseGameCount, Texts.gamesLost]]
  }
  RowLayout {
    spacing: Theme.space

    Table {
      rows: tab.rows([["PPD", "PPD"], ["MPR", "MPR"], [Texts.bestFinish, "bestFinish"], [Texts.checkoutRate, "checkout"], [Texts.bestStreak, "bestWinningStreak"], ["Hat Trick", "hatTrick"]])
    }
    Table {
      rows: tab.rows([["Ton 80", "ton80"], ["High Ton", "highTon"], ["Low Ton", "lowTon"], ["White Horse", "whiteHorse"], ["Three In A Bed", "threeInABed"], ["Three In The Black", "threeInTheBlack"]])
    }
  }
}
