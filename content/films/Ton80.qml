pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// Three darts in the triple 20. Its light runs round the board, which opens for a lamp: 180.
Film {
  id: film
  length: 5
  dark: share(4.5, 0.4)
  readonly property real back: move(1.4, 1.1)  // the camera steps back from the field to the whole board
  readonly property real closer: 7.6 + 0.8 * glide(0.5, 0.3) + 0.8 * glide(1, 0.3)
  readonly property real roll: fly(2.6, 1.3)
  readonly property real zoom: closer * Math.pow(1 / closer, back) * (1 + 0.05 * (blow(0, 0.4) + blow(0.5, 0.4) + blow(1, 0.4)))
  readonly property real burst: fly(3.84, 0.12)
  readonly property bool out: time >= 4.3  // the lamp; the score still glows

  Item {
    visible: !film.out
    scale: film.zoom * (1 + 0.1 * film.roll)
    x: 5 * film.roll * Math.sin(95 * film.time)
    y: (film.zoom * 255 + 230) * (1 - film.back) + 8 * (film.shake(0, 0.4, 3) + film.shake(0.5, 0.4, 3) + film.shake(1, 0.4, 3) + film.shake(2.5, 0.5, 3))

    Board {
      id: board
      x: -515
      y: -515
      width: 1030
      height: 1030
      opening: film.time < 1.98 ? 0 : 1
      bright: Theme.dim(Theme.glow, 0.4 * film.glide(0, 0.4))
      dark: Theme.dim(Theme.glow, 0.16 * film.glide(0, 0.4))
      lit: {
        const reach = Math.ceil(10 * film.share(1.5, 1));
        const fields = order.filter((_, i) => Math.min(i, 20 - i) <= reach);
        return film.time < 1.5 ? ["T20"] : fields.map(n => "T" + n).concat(film.time < 2.5 ? [] : order.slice(0, Math.round(20 * film.share(2.6, 1.3))).map(String));
      }
    }
    Circle {
      visible: film.time >= 2.5
      reach: board.hub - 8 + 1300 * film.burst
    }
    Repeater {
      model: [[-21, -13, 0], [21, 13, 0.5], [0, 0, 1]]
      Dart {
        required property var modelData
        visible: away < 1 && film.back < 0.95
        x: modelData[0]
        y: -255
        lean: modelData[1]
        size: 0.165
        since: film.time - modelData[2]
      }
    }
  }
  Figures {
    visible: film.time >= 2.5
    x: -width / 2
    y: -height / 2
    size: 390
    scale: 1 + 0.25 * film.blow(2.5, 0.25) + 0.1 * film.roll + 0.25 * film.glide(3.9, 0.4)
    text: "180"
    color: film.out ? Theme.lamp : Theme.ink
  }
}
