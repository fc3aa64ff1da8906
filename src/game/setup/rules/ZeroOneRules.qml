import QtQuick
import Darts.Ui
import Darts.Game.Setup

SideRules {
  id: page
  readonly property var choices: [Texts.open, Texts.dbl, Texts.triple, Texts.master]
  setting: zeroOne
  says.below: GameWords.line([["", Texts.doubleIn, Texts.tripleIn, Texts.masterIn][zeroOne.inRule], ["", Texts.doubleOut, Texts.tripleOut, Texts.masterOut][zeroOne.outRule]]) || (zeroOne.inRule === 0 && zeroOne.outRule === 0 ? Texts.openInAndOut : "")

  conditions: [
    ToggleGroup {
      objectName: "in"
      implicitHeight: page.rowHeight
      title: Texts.goIn
      choices: page.choices
      names: ["open", "double", "triple", "master"]
      chosen: zeroOne.inRule
      onPicked: index => zeroOne.SetInRule(index)
    },
    ToggleGroup {
      objectName: "out"
      implicitHeight: page.rowHeight
      title: Texts.goOut
      choices: page.choices
      names: ["open", "double", "triple", "master"]
      chosen: zeroOne.outRule
      onPicked: index => zeroOne.SetOutRule(index)
    },
    BullChoice {
      implicitHeight: page.rowHeight
      chosen: zeroOne.bull
      onPicked: index => zeroOne.SetBull(index)
    }
  ]

  ZeroOneSettingController {
    id: zeroOne
    game: page.frame ? page.frame.game as GameBase : null
  }
}
