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
    Later {
      id: place
      required property int index
      required property EffectAnimation modelData
      isNeeded: host.tips.shown === index

      EffectShow {
        anchors.fill: parent
        animation: place.modelData
        sparesFoot: host.sparesFoot
        visible: place.isNeeded
        hitText: visible ? host.tips.hitText : ""
        hitNumber: visible ? host.tips.hitNumber : 0
      }
    }
  }
}
