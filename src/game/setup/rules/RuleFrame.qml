import QtQuick
import Darts.Ui
import Darts.Game.Setup

// A rule screen: the lamp says what is set and is its OK. As the `rulePanel` of a game it is given that game's `frame`.
Arena {
  id: arena
  required property RuleScreen rules
  property GameStage frame
  property alias light: light
  property alias says: says
  objectName: "ruleScreen"
  anchors.fill: frame ? parent : undefined
  inHand: true
  onWentBack: rules.PressBack()

  lamp: StandbyLamp {
    id: light
    objectName: "ok"
    isBusy: arena.frame !== null
    anchors.fill: parent
    action: arena.frame ? Texts.restart : arena.rules.hasRules ? Texts.save : Texts.ok
    onTapped: arena.rules.PressOKButton()

    LampText {
      id: says
      above: arena.rules.title
    }
  }

  Words {
    objectName: "noRules"
    visible: !arena.rules.hasRules
    anchors.fill: parent
    verticalAlignment: Text.AlignVCenter
    wrapMode: Text.Wrap
    text: Texts.noRulesToSet
    font.pixelSize: Theme.heading
  }
  Connections {
    target: arena.rules
    function onClosed() {
      arena.frame.isRulePanelOpen = false;
    }
  }
}
