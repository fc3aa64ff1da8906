import QtQuick
import Darts.Ui
import Darts.Game.Setup

// The page of the settings that says how games are played. Each option has what the lamp says of it.
Rows {
  id: page
  required property Setting setting
  property var touched: rounds  // the option that the lamp shows
  readonly property var says: touched.says

  Stepper {
    id: next
    readonly property int seconds: page.setting.options.switchRoundSec
    readonly property bool isLast: seconds === 10 && page.setting.options.isSwitchRoundAlike
    readonly property var says: seconds ? {
      "figure": seconds,
      "below": Texts.secondsToNext,
      "share": seconds / 20
    } : {
      "word": Texts.byButton,
      "below": Texts.nextPlayer
    }
    objectName: "nextAfter"
    title: Texts.nextAfter
    value: seconds ? Texts.fill(isLast ? Texts.alwaysSeconds : Texts.secondsOf, seconds) : Texts.byButton
    canLess: seconds > 0
    canMore: !isLast
    onStepped: by => {
      page.setting.StepSwitchRoundMode(by);
      page.touched = next;
    }
  }
  Stepper {
    id: rounds
    readonly property int limit: page.setting.options.roundLimit
    readonly property var says: limit ? {
      "figure": limit,
      "below": title
    } : {
      "word": Texts.noLimit,
      "below": title
    }
    objectName: "roundLimit"
    title: Texts.rounds
    value: limit || Texts.noLimit
    canLess: limit !== 10
    canMore: limit > 0
    onStepped: by => {
      page.setting.StepRoundLimit(by);
      page.touched = rounds;
    }
  }
  Stepper {
    id: robots
    readonly property int level: Math.max(1, page.setting.options.iMatch)
    readonly property var says: ({
        "figure": level,
        "below": title
      })
    objectName: "robotLevel"
    title: Texts.robotLevel
    value: level
    canLess: level > 1
    canMore: level < 5
    onStepped: by => {
      page.setting.options.iMatch = level + by;
      page.touched = robots;
    }
  }
  BullChoice {
    id: bull
    readonly property bool is50: page.setting.options.singleBull50
    readonly property var says: ({
        "figure": is50 ? 50 : 25,
        "below": title
      })
    chosen: is50 ? 1 : 0
    onPicked: index => {
      page.setting.options.singleBull50 = index === 1;
      page.touched = bull;
    }
  }
  ToggleGroup {
    id: marks
    readonly property var says: ({
        "word": choices[chosen],
        "below": title
      })
    title: Texts.cricketMarks
    choices: [Texts.discs, Texts.strokes]
    names: ["discs", "strokes"]
    columns: 4
    chosen: page.setting.options.cricketDisplayIII ? 1 : 0
    onPicked: index => {
      page.setting.options.cricketDisplayIII = index === 1;
      page.touched = marks;
    }
  }
}
