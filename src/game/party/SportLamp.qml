import QtQuick
import Darts.Ui
import Darts.Game

// The lamp of a sport game. What happens on it must be seen, so the effect of a dart plays small, at its foot.
RingLamp {
  id: lamp
  required property GameScreenState screen
  readonly property SideState side: screen.sides[screen.throwingSide]
  anchors.fill: parent
  color: Theme.players[side.color]
  lit: screen.litFields

  HitEffectHost {
    z: 1
    scale: 0.45
    transformOrigin: Item.Bottom
  }
}
