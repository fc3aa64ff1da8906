import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// What somebody has drunk: the cups in his glass, and his beers. Drive cups and the glass fills or empties; each time it is full, it starts anew and the count jumps.
Row {
  id: tally
  property real cups  // all of them, three to a beer
  property real size: Theme.figure
  property color color: Theme.lamp
  property alias mug: mug
  readonly property int beers: Math.floor(cups / 3)
  spacing: 0.1 * size
  onBeersChanged: jump.restart()

  DrinkMug {
    id: mug
    width: tally.size
    level: tally.cups - 3 * tally.beers
    beer: tally.color
  }
  Figures {
    id: count
    y: 0.57 * tally.size - height / 2
    size: 0.62 * tally.size
    objectName: "beers"
    text: tally.beers
    color: Theme.lamp
    NumberAnimation on scale {
      id: jump
      running: false
      from: 1.8
      to: 1
      duration: Theme.turn
      easing.type: Easing.OutBack
    }
  }
}
