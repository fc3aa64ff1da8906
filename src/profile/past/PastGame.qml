pragma ComponentBehavior: Bound
import QtQuick
import Darts.Shell
import Darts.Game
import Darts.Profile

// Covers the profile with the ranking of a past game, or with a match and its legs.
Item {
  id: overlay
  readonly property var result: past.view
  objectName: "pastGame"
  visible: past.showsGame || past.showsMatch

  function open(text: string, family: int) {
    past.Open(text, family);
  }

  UIRankingPlayerProfile {
    id: past
  }
  ScreenKeys {
    onBack: past.Close()
  }
  Repeater {
    model: past.showsGame ? 1 : 0

    RankingView {
      anchors.fill: overlay
      back: "←"
      gameName: winners.length > 0 ? overlay.result.title : ""
      nobody: overlay.result.title
      blocks: overlay.result.blocks
      winners: overlay.result.alone
      onWentBack: past.Close()
    }
  }
  Repeater {
    model: past.showsMatch ? 1 : 0

    MatchRankingView {
      anchors.fill: overlay
      leadsOn: false
      isWon: !isLevel
      sides: overlay.result.sides
      legs: overlay.result.legs
      won: overlay.result.won
      onWentBack: past.Close()
    }
  }
}
