import QtQuick
import Darts.Ui
import Darts.Game

// Scram Cricket.
LocalGame {
  id: scene
  objectName: "scram"
  lampShare: 0.42
  promptFigure: screen.turnScore || turnMarks  // marks without a point are worth a word, too
  promptNote: screen.turnScore > 0 || turnMarks === 0 || screen.award ? "" : Texts.marks
  game: GameScramCricket {
  }
  lamp: CricketLamp {
    screen: scene.screen
  }

  CricketColumn {
    frame: scene
    corner: ScramSlots {
      screen: scene.screen
    }
    overBoard: ScramRole {
      screen: scene.screen
    }
  }
}
