import QtQuick
import Darts.Ui
import Darts.Game

// Cricket and Scram without a board. Hidden Cricket has no target keys: they would give its numbers away.
Loader {
  sourceComponent: chosen.kind === ChosenGame.Scram ? scram : chosen.kind === ChosenGame.HiddenCricket ? hidden : cricket

  ChosenGame {
    id: chosen
  }
  Component {
    id: cricket
    ScoreBoardCricketLayout {
      game: GameCricket {
      }
    }
  }
  Component {
    id: hidden
    ScoreBoardCricketLayout {
      hasTargetKeys: false
      isByKeys: false
      game: GameCricket {
      }
    }
  }
  Component {
    id: scram
    ScoreBoardCricketLayout {
      rules: screen.throwingSide === screen.scoringSide ? Texts.scramScore : Texts.scramClose
      game: GameScramCricket {
      }
    }
  }
}
