pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// Draws the effect of each dart. It stands last in the lamp of a game screen, and reaches out over its rim.
Item {
  id: host
  property bool sparesFoot
  readonly property ShowTipsHandler tips: presentation.tips
  objectName: "HitEffectsAnimation"
  anchors.fill: parent

  GamePresentation {
    id: presentation
  }
  Repeater {
    model: host.tips.animations
    EffectShow {
      required property int index
      required property EffectAnimation modelData
      anchors.fill: parent
      animation: modelData
      sparesFoot: host.sparesFoot
      visible: host.tips.shown === index
      hitText: visible ? host.tips.hitText : ""
      hitNumber: visible ? host.tips.hitNumber : 0
    }
  }
}
