import QtQuick
import Darts.Game

// Scram Cricket.
LocalGame {
  id: scene
  objectName: "scram"
  lampShare: 0.42
  countsMarks: true
  game: GameScramCricket {
  }
  lamp: CricketLamp {
    screen: scene.screen
  }

  CricketColumn {
    frame: scene
    between: ScramSlots {
      screen: scene.screen
    }
    overMarks: ScramRole {
      screen: scene.screen
    }
  }
}
