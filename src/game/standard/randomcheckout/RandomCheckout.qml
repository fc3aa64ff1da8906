pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Random Checkout. The lamp is a fruit machine; the advice comes when its last reel has stopped.
LocalGame {
  id: scene
  objectName: "randomCheckout"
  lampShare: 0.46
  promptNote: rules.rest === 0 ? Texts.checkoutWord : ""
  game: GamePracticeRandomCheckout {
    id: rules
    onTargetDrawn: machine.draw()
    onDartLanded: machine.stop()
  }
  rulePanel: BullRules {
    frame: scene
  }
  lamp: FruitMachine {
    id: machine
    screen: scene.screen
    rest: rules.rest
    isBust: rules.isBustShown
  }

  PracticeColumn {
    frame: scene
    game: rules
    slotHeight: (scene.screen.sideCount > 2 ? 170 : 220) * Theme.unit
    slots.aims: machine.isSpinning ? [] : scene.screen.aims

    PracticeRivals {
      screen: scene.screen
    }
  }
}
