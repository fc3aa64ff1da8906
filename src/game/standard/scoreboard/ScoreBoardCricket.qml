import QtQuick
import Darts.Ui
import Darts.Game

// Cricket and Scram without a board. Hidden Cricket has no target keys: they would give its numbers away.
Loader {
  sourceComponent: chosen.kind === ChosenGame.Scram ? scram : chosen.kind === ChosenGame.HiddenCricket ? hidden : cricket

  component ByHand: HandGame {
    id: hand
    lampShare: 0.39
    hasTargetKeys: true
    isByKeys: true
    standings: CricketBoard {
      anchors.fill: parent
      screen: hand.screen
    }
  }

  ChosenGame {
    id: chosen
  }
  Component {
    id: cricket
    ByHand {
      game: GameCricket {
      }
    }
  }
  Component {
    id: hidden
    ByHand {
      hasTargetKeys: false
      isByKeys: false
      game: GameCricket {
      }
    }
  }
  Component {
    id: scram
    ByHand {
      rules: screen.throwingSide === screen.scoringSide ? Texts.scramScore : Texts.scramClose
      game: GameScramCricket {
      }
    }
  }
}
