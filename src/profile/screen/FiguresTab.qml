import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Profile

// The player's card, and his figures in each family of games.
ColumnLayout {
  id: tab
  required property ProfileState shown
  readonly property var card: shown.card
  readonly property var figures: shown.figures
  readonly property bool isOfRecords: shown.sourceLabel !== ""
  signal signOutAsked
  signal sourceSwitched
  spacing: Theme.gap / 2

  function row(name: string, fields: var): var {
    return [name, ...fields.map(field => figures[field] ?? "")];
  }

  component Table: FigureTable {
    Layout.preferredHeight: Layout.maximumHeight
    Layout.maximumHeight: headHeight + rows.length * mostRow
    wraps: true
    alike: [Texts.familyZeroOne, Texts.cricket, Texts.countUp, Texts.familyBull, Texts.matches]
    shares: [25, 17, 16, 16, 26]
    leastRow: 0.6 * Theme.figure
    mostRow: 0.92 * Theme.figure
  }

  RowLayout {
    Layout.fillHeight: false
    Layout.bottomMargin: Theme.gap / 2
    spacing: Theme.gap

    Photo {
      objectName: "portrait"
      Layout.preferredWidth: 0.8 * Theme.touch
      Layout.preferredHeight: 0.8 * Theme.touch
      name: tab.card.nickName ?? ""
      source: tab.card.portrait ?? ""
    }
    ColumnLayout {
      spacing: 0

      FitWords {
        objectName: "averages"
        Layout.fillWidth: true
        text: [tab.card.ppd, tab.card.mpr].join("   ")
      }
      FitWords {
        objectName: "identity"
        Layout.fillWidth: true
        text: [tab.card.isGuest ? "" : tab.card.id, tab.card.location, tab.card.coins && Texts.fill(Texts.coinsOf, tab.card.coins)].filter(Boolean).join(" · ")
        color: Theme.quiet
        font.pixelSize: 0.85 * Theme.caption
      }
    }
    AppButton {
      objectName: "signOut"
      visible: tab.shown.canSignOut
      Layout.leftMargin: -Theme.gap
      Layout.rightMargin: (Theme.heading - Theme.touch) / 2  // its sign ends where the column does
      implicitWidth: Theme.touch
      kind: "plain"
      onTapped: tab.signOutAsked()

      LineIcon {
        anchors.centerIn: parent
        name: "leave"
        color: Theme.quiet
      }
    }
  }
  Table {
    objectName: "zeroOneFigures"
    heads: ["", "PPD", Texts.dartsThrown, Texts.gamesPlayed, Texts.winRate]
    rows: [tab.row(Texts.familyZeroOne, ["zeroPointPerDart", "zeroLessDarts", "zeroLegsPlayed", "zeroWon"])]
  }
  Table {
    objectName: "otherFigures"
    heads: ["", Texts.average, Texts.best, Texts.gamesPlayed, Texts.winRate]
    rows: [tab.row(Texts.cricket, ["cricketMarkPerRound", "cricketHighestScores", "cricketLegsPlayed", "cricketWon"]), tab.row(Texts.countUp, ["countupPointPerDart", "countupHighestScores", "countupLegsPlayed", "countupWon"]), tab.row(Texts.familyBull, ["bullBullPerRound", "bullHighestScores", "bullLegsPlayed", "bullWon"])]
  }
  Table {
    objectName: "matchFigures"
    heads: ["", "", Texts.gamesWon, Texts.gamesPlayed, Texts.winRate]
    rows: [tab.row(Texts.matches, ["", "matchLegsWon", "matchLegsPlayed", "matchWon"])]
  }
  RowLayout {
    visible: tab.shown.offersStyles || tab.isOfRecords
    Layout.fillHeight: false
    spacing: Theme.wire

    StyleButtons {
      visible: tab.shown.offersStyles
      Layout.preferredWidth: 2
      hasPreviews: !tab.isOfRecords
    }
    AppButton {
      objectName: "recordSource"
      visible: tab.isOfRecords
      Layout.fillWidth: true
      Layout.preferredWidth: 3
      text: tab.shown.sourceLabel
      onTapped: tab.sourceSwitched()
    }
  }
}
