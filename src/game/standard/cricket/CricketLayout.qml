import QtQuick
import Darts.Game

// Standard, cut-throat, no-score, random and hidden Cricket.
GameStage {
  id: layout
  objectName: "cricket"
  lampShare: height > 1.6 * width ? 0.42 : 0.35
  countsMarks: true
  lamp: CricketLamp {
    screen: layout.screen
  }

  CricketColumn {
    frame: layout
  }
}
