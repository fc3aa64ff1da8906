import QtQuick
import Darts.Game

// 3 in Line. The lamp counts the thrower's marks, and its rim lights the numbers that are still to be had.
LocalGame {
  id: scene
  objectName: "threeInLine"
  lampShare: 0.44
  promptFigure: lines.turnMarks
  game: GameParty3InLine {
    id: lines
  }
  lamp: CricketLamp {
    screen: scene.screen
  }

  TurnColumn {
    frame: scene
    hasSlots: false
    title.hasRival: true

    MarkGrid {
      anchors.fill: parent
      screen: scene.screen
      freshMarks: lines.freshMarks
      lineEnds: lines.lineEnds
    }
  }
}
