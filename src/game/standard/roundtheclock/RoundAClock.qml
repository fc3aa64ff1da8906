pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// Round the Clock. The lamp is an alarm clock whose hand carries the target round the rim.
LocalGame {
  id: scene
  objectName: "roundTheClock"
  lampShare: 0.4
  promptFigure: "+" + Array.from(screen.dartsCount).filter(Boolean).length
  game: GameRound_a_Clock {
    id: rules
    onDartLanded: counts => counts && clock.ring()
  }
  rulePanel: BullRules {
    frame: scene
  }
  lamp: AlarmClock {
    id: clock
    screen: scene.screen
    target: rules.target
    doneFields: rules.doneFields
    isReverse: rules.isReverse
  }

  PracticeColumn {
    frame: scene
    game: rules
    lines: 3
    slotHeight: 150 * Theme.unit

    PracticeCounters {
      screen: scene.screen
      counters: rules.counters
    }
  }
}
