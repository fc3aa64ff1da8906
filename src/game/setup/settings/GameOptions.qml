import QtQuick
import Darts.Ui
import Darts.Game.Setup

// The page of the settings that says how games are played.
Rows {
  id: options
  required property Setting setting
  signal touched(string option)

  Stepper {
    objectName: "nextAfter"
    title: Texts.nextAfter
    value: options.setting.switchSeconds ? Texts.fill(options.setting.isLastSwitch ? Texts.alwaysSeconds : Texts.secondsOf, options.setting.switchSeconds) : Texts.byButton
    canLess: options.setting.switchSeconds > 0
    canMore: !options.setting.isLastSwitch
    onStepped: by => {
      options.setting.StepSwitchRoundMode(by);
      options.touched("next");
    }
  }
  Stepper {
    objectName: "roundLimit"
    title: Texts.rounds
    value: options.setting.roundLimit || Texts.noLimit
    canLess: options.setting.roundLimit !== 10
    canMore: options.setting.roundLimit > 0
    onStepped: by => {
      options.setting.StepRoundLimit(by);
      options.touched("rounds");
    }
  }
  Stepper {
    objectName: "robotLevel"
    title: Texts.robotLevel
    value: options.setting.robotLevel
    canLess: options.setting.robotLevel > 1
    canMore: options.setting.robotLevel < 5
    onStepped: by => {
      options.setting.StepIMatchLevel(by);
      options.touched("robots");
    }
  }
  BullChoice {
    chosen: options.setting.isBull50 ? 1 : 0
    onPicked: index => {
      options.setting.SetBull(index === 1);
      options.touched("bull");
    }
  }
  ToggleGroup {
    title: Texts.cricketMarks
    choices: [Texts.discs, Texts.strokes]
    names: ["discs", "strokes"]
    columns: 4
    chosen: options.setting.hasStrokes ? 1 : 0
    onPicked: index => {
      options.setting.SetCricketDisplay(index === 1);
      options.touched("marks");
    }
  }
}
