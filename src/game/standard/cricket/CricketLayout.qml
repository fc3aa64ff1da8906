import QtQuick
import Darts.Ui
import Darts.Game

// Standard, cut-throat, no-score, random and hidden Cricket.
GameStage {
  id: layout
  objectName: "cricket"
  lampShare: height > 1.6 * width ? 0.42 : 0.35
  promptFigure: screen.turnScore || turnMarks  // marks without a point are worth a word, too
  promptNote: screen.turnScore > 0 || turnMarks === 0 || screen.award ? "" : Texts.marks
  lamp: CricketLamp {
    screen: layout.screen
  }

  CricketColumn {
    frame: layout
  }
}
