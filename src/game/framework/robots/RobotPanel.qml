import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Framework

// The choice of a computer player's level. It lies over the screen of the seats while it is open.
Arena {
  id: panel
  required property AIControllerUIHelper helper
  property color seatColor: Theme.players[helper.selectedSeat]
  objectName: "AIPanel"
  visible: helper.isPanelOpen
  Component.onCompleted: if (visible)
    forceActiveFocus()  // ends the typing of a name
  back: "×"
  onWentBack: helper.CloseAIPanel()
  lamp: Lamp {
    objectName: "setRobot"
    anchors.fill: parent
    color: panel.seatColor
    share: panel.helper.curAILevel / 5
    action: Texts.addRobot
    onTapped: panel.helper.DoSetAI()

    LampText {
      above: Texts.fill(Texts.robotSeat, panel.helper.selectedSeat + 1)
      figure: panel.helper.curAILevel
      below: Texts.fill(Texts.robotStrength, panel.helper.average)
    }
  }

  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    Item {
      Layout.fillWidth: true
      Layout.fillHeight: true

      Photo {
        anchors.centerIn: parent
        width: Math.min(parent.width, parent.height)
        source: panel.helper.photo
      }
    }
    FitWords {
      objectName: "AILevelText"
      Layout.fillWidth: true
      horizontalAlignment: Text.AlignHCenter
      text: Texts.fill(Texts.robotLevelOf, panel.helper.curAILevel)
      font.pixelSize: Theme.heading
    }
    ButtonRow {
      Layout.fillWidth: true
      texts: ["−", "+"]
      names: ["weaker", "stronger"]
      large: true
      sound: "option"
      onTapped: index => index ? panel.helper.Right() : panel.helper.Left()
    }
  }
}
