pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// The score rolls up inside the board. Each digit that stops lights its slice of the lamp, and the rim tells how much of 180 it is.
Film {
  id: film
  moments: 16
  dark: 1 - move(-0.03, 0.2) + move(length - 0.5, 0.4)
  property string text
  property var stops: []
  property int fields  // of the rim
  property bool high   // in the end the lamp outgrows the board
  readonly property real last: stops[stops.length - 1]
  readonly property real grown: high ? glide(last, 0.3) : 0
  readonly property real end: length - 0.85
  readonly property bool out: time >= end  // the lamp; its digits still glow
  readonly property real jolt: stops.reduce((sum, stop) => sum + shake(stop, 0.3, 2), 0)

  Item {
    y: 7 * film.jolt
    scale: 1 + 0.05 * film.blow(film.last, 0.3) + 0.25 * film.grown + 0.02 * film.share(film.last, 2)

    Row {
      x: -width / 2
      y: -board.hub
      height: 2 * board.hub
      Repeater {
        model: film.text.length
        Rectangle {
          id: reel
          required property int index
          readonly property string goal: film.text[index]
          readonly property real stop: film.stops[index]
          readonly property bool stopped: film.time >= stop
          readonly property bool lit: stopped && !film.out
          readonly property real turned: stopped ? -0.12 * film.shake(stop, 0.3, 1.5) : 11 * (stop - film.time)  // digits still to come
          width: [248, 190, 190, 232][index]
          height: parent.height
          color: lit ? Theme.lamp : Theme.arena
          Repeater {
            model: 5
            Figures {
              required property int index
              readonly property int step: Math.round(reel.turned) + index - 2
              visible: !reel.stopped || step === 0
              x: (reel.width - width) / 2 + [26, 0, 0, -24][reel.index]
              y: (reel.height - height) / 2 + (step - reel.turned) * 430
              size: 350
              text: reel.goal === "+" ? "+" : (Number(reel.goal) - step + 100) % 10
              color: reel.lit ? Theme.ink : Theme.lamp
            }
          }
        }
      }
    }
    // Round the reels is the night, and in it the board
    Circle {
      reach: 700
      hole: board.hub - 8
      color: Theme.arena
    }
    Board {
      id: board
      x: -515
      y: -515
      width: 1030
      height: 1030
      opening: 1
      bright: Theme.dim(Theme.glow, 0.4)
      dark: Theme.dim(Theme.glow, 0.24)
      lit: order.slice(0, Math.floor(film.fields * (film.share(0, 0.5) + film.stops.filter(stop => film.time >= stop).length) / 5 * (1 - film.share(film.end, 0.4)))).map(String)
    }
  }
}
