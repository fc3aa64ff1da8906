import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The game of the last leg. The lamp holds it, and leads on once there is one.
Arena {
  objectName: "matchOption"
  inHand: true
  back: ""
  lamp: GameLamp {
    objectName: "next"
    saysMatch: true
    enabled: option.gameName !== ""
    name: option.gameName || Texts.finalLeg
    lineUp: enabled ? Texts.finalLeg : Texts.chooseItsGame
    lit: option.aims
    action: Texts.nextStep
    onTapped: option.ToFinalGame()
  }

  MatchOptionController {
    id: option
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.space

    LegGames {
      choice: option
      showsMark: option.gameName !== ""
    }
    AppButton {
      objectName: "quickSelect"
      Layout.fillWidth: true
      enabled: !option.isByHand
      text: Texts.quickSelect
      onTapped: option.ToOptionQuickSelect()
    }
  }
}
