import QtQuick
import Darts.Ui

// A dart finds the bull in the dark, and its light wakes the board, ring by ring. The board opens and leaves one lamp.
Film {
  id: film
  length: 3
  moments: 16
  readonly property var steps: [[0.4, 16], [0.8, 99], [0.95, 107], [1.1, 162], [1.25, 170], [1.4, 230]]  // when, and up to which millimetre
  readonly property real lit: steps.reduce((sum, step, i) => sum + (step[1] - (i ? steps[i - 1][1] : 0)) * glide(step[0], 0.3), 0)
  readonly property real open: fly(2, 0.6)

  Item {
    id: world
    scale: (3.2 - 2.2 * film.move(0.65, 0.9)) * (1 + 0.04 * film.blow(0.4, 0.3)) + 3 * film.open
    y: 130 * (1 - film.move(0.65, 0.9))

    Board {
      x: -520
      y: -520
      width: 1040
      height: 1040
      opening: film.time < 1.95 ? 0 : 1
      lit: ["25", "BULL"]
      dark: Theme.dim(Theme.glow, 0.16)
    }
    Circle {
      visible: film.time < 2
      reach: 1200
      hole: film.lit / 202 * 520
      color: Theme.arena
    }
    Circle {
      visible: film.time > 1.95
      reach: 41 * (1 - film.move(2.6, 0.3))
    }
    Dart {
      since: film.time - 0.4
      lean: 14
      size: 0.4
      opacity: 1 - film.share(1.85, 0.15)
    }
  }
}
