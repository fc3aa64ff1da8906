import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The rules of Bull Hunter, Count-Up, and the practice and party games.
RuleFrame {
  id: page
  readonly property string difficulty: setting.difficulties[setting.difficulty] ?? ""
  rules: setting
  says.word: difficulty
  says.figure: !setting.hasBull || difficulty ? "" : setting.isBull50 ? "50/50" : "25/50"
  says.below: setting.areLevels ? Texts.difficulty : setting.hasBull && !difficulty ? Texts.singleBull : ""

  ColumnLayout {
    anchors.verticalCenter: parent.verticalCenter
    width: parent.width
    spacing: Theme.space

    ToggleGroup {
      objectName: "difficulty"
      visible: page.difficulty !== ""
      choices: setting.difficulties
      chosen: setting.difficulty
      onPicked: index => setting.SetGameDifficult(index)
    }
    BullChoice {
      visible: setting.hasBull
      chosen: setting.isBull50 ? 1 : 0
      onPicked: index => setting.SetBull(index === 1)
    }
  }
  OtherGameSettingController {
    id: setting
    game: page.frame ? page.frame.game as GameBase : null
  }
}
