import QtQuick
import Darts.Ui
import Darts.Game
import Darts.Party

// Every party game, on the layout of its local twin.
Item {
  objectName: "partyGame"

  ChosenPartyGame {
    id: chosen
  }
  PartyInput {
  }
  Loader {
    id: loader
    readonly property GameStage stage: item as GameStage
    anchors.fill: parent
    sourceComponent: [zeroOne, cricket, countUp, bullHunter, byHand, cricketByHand][chosen.layout]
  }
  // The winner panel waits for a touch, anywhere.
  Item {
    objectName: "toRanking"
    anchors.fill: parent
    visible: loader.stage?.screen.isWinnerShown ?? false

    Words {
      x: Theme.safe.right - Theme.space - width
      y: Theme.safe.bottom - Theme.gap - height
      text: Texts.toResult + "  →"
    }
    Pressable {
      sound: "submit"
      onTapped: loader.stage.nextAsked()
    }
  }

  Component {
    id: zeroOne
    ZeroOneLayout {
      litAbove: 100
      game: PartyGame {
      }
    }
  }
  Component {
    id: cricket
    CricketLayout {
      game: PartyGame {
      }
    }
  }
  Component {
    id: countUp
    CountUpLayout {
      litAbove: 100
      game: PartyGame {
      }
    }
  }
  Component {
    id: bullHunter
    BullHunterLayout {
      isForPoints: true
      hunt: hunter.hunt
      game: PartyGame {
        id: hunter
      }
    }
  }
  Component {
    id: byHand
    ScoreBoardLayout {
      litAbove: 100
      game: PartyGame {
      }
    }
  }
  Component {
    id: cricketByHand
    ScoreBoardCricketLayout {
      game: PartyGame {
      }
    }
  }
}
