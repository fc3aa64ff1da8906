import QtQuick
import Darts.Ui

// A horse of light gallops on the triple ring, and three fields light up under its hooves. Then it leaps.
Film {
  id: film
  length: 4
  readonly property var fields: [[0.6, 20], [1, 19], [1.4, 18]]  // when they pass under it
  readonly property real flight: share(2, 1.4)
  readonly property real gone: fly(3.1, 0.6)

  Board {
    x: -515
    y: -515
    width: 1030
    height: 1030
    rotation: 405 * Math.min(film.time, 2) - 63 - 27 * film.glide(2, 0.6)
    scale: 1 + 0.07 * film.blow(2, 0.4)
    opacity: film.move(0, 0.35) * (1 - film.move(3.35, 0.4))
    opening: 1
    bright: Theme.dim(Theme.glow, 0.55)
    dark: Theme.dim(Theme.glow, 0.3)
    lit: {
      const numbers = film.time >= 2 && film.time < 2.13 ? order : film.fields.filter(field => film.time >= field[0]).map(field => field[1]);
      return [].concat(...numbers.map(number => [String(number), "T" + number, "D" + number]));
    }
  }
  Horse {
    x: 1600 * film.gone - 1500 * (1 - film.glide(-0.05, 0.75))
    y: 120 - 150 * film.glide(1.9, 0.6) + 70 * film.flight * film.flight
    scale: 1.32 + 0.3 * film.glide(1.9, 0.6)
    rotation: 16 * film.flight * film.flight
    stride: Math.min(film.time, 2) / 0.4 + 0.4 * film.flight
    leap: film.glide(1.88, 0.3)
  }
}
