import QtQuick
import Darts.Game
import Darts.Checks

LocalGame {
  id: scene
  game: TestGame {
  }
  lamp: ThrowerLamp {
    screen: scene.screen
    hasFoot: true
  }

  TurnColumn {
    frame: scene
  }
}
