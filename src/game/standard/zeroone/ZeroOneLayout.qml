import QtQuick
import Darts.Game

// 301 to 1501.
GameStage {
  id: layout
  objectName: "zeroOne"
  lamp: ThrowerLamp {
    screen: layout.screen
  }

  TurnColumn {
    frame: layout
    standings.hasOpponentsRounds: false
    standings.litAbove: layout.litAbove
  }
}
