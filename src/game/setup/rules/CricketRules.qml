pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The rim shows where marks are given; a tap on a number gives one more, and none after the third.
SideRules {
  id: page
  setting: cricket
  light.lit: cricket.litFields
  says.below: cricket.hasRules ? Texts.pointsGiven : ""

  conditions: GridLayout {
    columns: 3
    rowSpacing: Theme.wire
    columnSpacing: Theme.wire

    Repeater {
      model: cricket.marks.length
      MarkField {
        required property int index
        objectName: "mark" + number
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredWidth: 1
        number: 20 - index
        hits: cricket.marks[index]
        player: page.light.color
        onTapped: cricket.PressMark(index)
      }
    }
  }

  CricketSettingController {
    id: cricket
    game: page.frame ? page.frame.game as GameBase : null
  }
}
