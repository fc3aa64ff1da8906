import QtQuick
import Darts.Ui
import Darts.Diagnostics

ToolScreen {
  title: "TestAlignController"
  tool: TestAlignControllerScript {
    sourceObj: follower
    targetObj: target
  }
  stage: [
    BenchTile {
      id: target
      objectName: "targetObj"
    },
    BenchTile {
      id: follower
      objectName: "sourceObj"
      scale: 0.5
      color: Theme.players[0]
    }
  ]
}
