import QtQuick
import Darts.Ui
import Darts.Game

// Bob's 27. The lamp is a shooting gallery.
LocalGame {
  id: scene
  objectName: "bobs27"
  lampShare: 0.47
  game: GamePracticeBob27 {
    id: rules
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    hasScore: false
    hasFoot: true

    BobsGallery {
      side: thrower.side
      number: rules.number
      hits: rules.hitHoles
      misses: rules.missHoles
      wasHit: Array.from(scene.screen.dartsCount).pop() ?? false
      isOut: rules.isPaperOut
      gain: scene.screen.isTurnOver ? (scene.screen.turnScore > 0 ? "+" : "") + scene.screen.turnScore : ""
    }
  }

  PracticeColumn {
    frame: scene
    game: rules
    slotHeight: (scene.screen.sideCount > 2 ? 170 : 220) * Theme.unit

    PracticeRivals {
      screen: scene.screen
    }
  }
}
