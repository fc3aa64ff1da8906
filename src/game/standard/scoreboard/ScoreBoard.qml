import QtQuick
import Darts.Ui
import Darts.Game

// 01, Count-Up and Bull Hunter without a board.
Loader {
  sourceComponent: chosen.kind === ChosenGame.CountUp ? countUp : chosen.kind === ChosenGame.BullHunter ? bullHunter : zeroOne

  ChosenGame {
    id: chosen
  }
  Component {
    id: zeroOne
    ScoreBoardLayout {
      game: GameZeroOne {
      }
    }
  }
  Component {
    id: countUp
    ScoreBoardLayout {
      rules: screen.isShowMPR ? Texts.aimFor + " " + (screen.aims[0] ?? "") : GameWords.allRules(screen)
      game: GameCountUp {
      }
    }
  }
  Component {
    id: bullHunter
    ScoreBoardLayout {
      rules: Texts.fill(Texts.huntPoints, hunter.hunt.bullScore)
      game: GameBullHunter {
        id: hunter
      }
    }
  }
}
