import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// Rules for one side at a time, or for all at once: the light is that of the side whose rules are being set.
RuleFrame {
  id: page
  required property GameSettingBase setting
  property alias conditions: rows.content
  readonly property var side: setting.sides[setting.chosen]
  readonly property bool hasRivals: setting.sides.length > 1
  // Lower than a finger is wide only where the last row would be out of sight otherwise.
  readonly property real rowHeight: Math.min(Theme.touch, Math.floor((rows.height - 6 * rows.spacing) / (hasRivals ? 6.3 : 4)))
  rules: setting
  light.color: side ? Theme.players[side.color] : Theme.lamp
  // Not "501 rules" above 501.
  says.above: side && hasRivals ? side.name : parseInt(setting.title) === Number(setting.points) ? Texts.rules : setting.title
  says.figure: setting.points
  light.enabled: !setting.isTyping

  Rows {
    id: rows
    visible: page.setting.hasRules && !page.setting.isTyping
    anchors.fill: parent

    PlayerTabs {
      Layout.preferredHeight: 1.3 * page.rowHeight
      visible: page.hasRivals
      names: ["all", "side0", "side1", "side2", "side3"]
      players: [[Texts.all, "", Theme.lamp], ...Array.from(page.setting.sides, side => [side.name, side.points, Theme.players[side.color]])]
      chosen: page.setting.chosen + 1
      onPicked: index => page.setting.Choose(index - 1)
    }
    ToggleGroup {
      implicitHeight: page.rowHeight
      visible: page.hasRivals
      title: Texts.handicap
      choices: [Texts.byHand, Texts.byLevel]
      names: ["byHand", "byLevel"]
      columns: 4
      chosen: page.setting.isAutomatic ? 1 : 0
      onPicked: page.setting.PressHandICAP()
    }
    Stepper {
      objectName: "startScore"
      implicitHeight: page.rowHeight
      enabled: !page.setting.isAutomatic
      title: Texts.startsWith
      value: page.setting.points
      canLess: page.setting.canLess
      canMore: page.setting.canMore
      onStepped: by => page.setting.StepPoints(by)
      onTapped: page.setting.isTyping = true
    }
  }
  NumberPad {
    visible: page.setting.isTyping
    anchors.fill: parent
    digits: 4
    onVisibleChanged: typed = ""
    onEntered: score => {
      page.setting.TypePoints(score);
      typed = "";
    }
  }
  DefaultsButton {
    parent: page
    visible: rows.visible
    onTapped: page.setting.ResetSettings()
  }
}
