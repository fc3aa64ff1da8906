import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The thrower's lamp: his running score, where to aim, and the effect of each dart.
RingLamp {
  id: lamp
  required property GameScreenState screen
  property bool hasScore: true  // false: the game's own children are all that it says
  property bool isPutOut  // by the game's own rules
  property bool hasFoot  // the game says something in the lamp's lowest quarter: the effects of darts leave it free
  property alias block: block
  property alias effect: effect
  readonly property SideState side: screen.sides[screen.throwingSide]
  property string signs: screen.showsRuleSigns ? GameWords.rules(screen) : ""
  anchors.fill: parent
  color: Theme.players[side.color]
  on: !isPutOut && GameWords.isLampOn(screen)
  lit: screen.litFields

  ScoreBlock {
    id: block
    visible: lamp.hasScore
    name: lamp.side.name
    score: lamp.side.score
    average: GameWords.average(lamp.screen, lamp.side)
    inRule: lamp.signs ? "" : lamp.screen.inRule
    outRule: lamp.signs ? "" : lamp.screen.outRule
    ink: lamp.ink
  }
  FitWords {
    objectName: "ruleSigns"
    visible: lamp.hasScore && text !== ""
    anchors.horizontalCenter: parent.horizontalCenter
    y: 0.8 * parent.height - height / 2
    width: 0.66 * parent.width
    horizontalAlignment: Text.AlignHCenter
    text: lamp.signs
    color: block.ink
    font.pixelSize: 0.06 * parent.height
  }
  HitEffectHost {
    id: effect
    z: 1
    sparesFoot: lamp.hasFoot
  }
}
