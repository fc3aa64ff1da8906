import QtQuick
import Darts.Ui
import Darts.Game

// 01, Count-Up and Bull Hunter without a board.
Loader {
  sourceComponent: chosen.kind === ChosenGame.CountUp ? countUp : chosen.kind === ChosenGame.BullHunter ? bullHunter : zeroOne

  component ByHand: HandGame {
    id: hand
    standings: HandStandings {
      screen: hand.screen
    }
  }

  ChosenGame {
    id: chosen
  }
  Component {
    id: zeroOne
    ByHand {
      game: GameZeroOne {
      }
    }
  }
  Component {
    id: countUp
    ByHand {
      rules: screen.isShowMPR ? Texts.aimFor + " " + (screen.aims[0] ?? "") : GameWords.rules(screen)
      game: GameCountUp {
      }
    }
  }
  Component {
    id: bullHunter
    ByHand {
      rules: Texts.fill(Texts.huntPoints, hunter.hunt.bullScore)
      game: GameBullHunter {
        id: hunter
      }
    }
  }
}
