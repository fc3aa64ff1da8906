pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Over. The lamp holds the total to beat, the thrower's lives, and his tower with its cat.
LocalGame {
  id: scene
  objectName: "over"
  lampShare: screen.sideCount > 2 ? 0.44 : 0.48
  promptNote: rules.isLost ? Texts.lifeLost : ""
  game: Game_Over {
    id: rules
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    hasScore: false
    hasFoot: true

    OverFace {
      name: thrower.side.name
      target: rules.target
      total: scene.screen.turnScore
      lives: thrower.side.score
      isLost: rules.isLost
    }
  }

  PracticeColumn {
    id: column
    frame: scene
    game: rules

    Item {
      id: rivals
      Layout.fillWidth: true
      Layout.fillHeight: true

      Repeater {
        id: waiting
        model: Math.max(0, scene.screen.sideCount - 1)
        OverRival {
          required property int index
          readonly property SideState side: scene.screen.sides[(scene.screen.throwingSide + 1 + index) % scene.screen.sideCount]
          objectName: "waiting" + index
          y: index * height
          width: rivals.width
          height: rivals.height / Math.max(1, waiting.count)
          name: side.name
          color: Theme.players[side.color]
          lives: side.score
          total: side.roundScores[scene.screen.round - 1] ?? 0
        }
      }
    }
  }
  OverPassButton {
    visible: rules.passTotal > 0
    y: column.slots.y
    width: column.slots.width
    height: column.slots.height
    total: rules.passTotal
    seconds: rules.passSeconds
    onTapped: rules.HitPass()
  }
}
