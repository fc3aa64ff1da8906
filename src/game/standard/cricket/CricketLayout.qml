import QtQuick
import Darts.Game

// Standard, cut-throat, no-score, random and hidden Cricket.
GameStage {
  id: layout
  objectName: "cricket"
  lampShare: 0.42
  lamp: CricketLamp {
    screen: layout.screen
  }

  CricketColumn {
    frame: layout
  }
}
