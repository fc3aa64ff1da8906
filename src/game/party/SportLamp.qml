import QtQuick
import Darts.Game

// The lamp of a sport game. What happens on it must be seen, so the effect of a dart plays small, at its foot.
ThrowerLamp {
  hasScore: false
  effect.scale: 0.45
  effect.transformOrigin: Item.Bottom
}
