pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Shoot Out. The blocks still standing are lit round the lamp. For two seconds after a dart the lamp says what it brought,
// and the score steps down to its foot.
LocalGame {
  id: scene
  readonly property SideState side: screen.sides[screen.throwingSide]
  objectName: "shootOut"
  lampShare: 0.42
  game: GamePracticeShootOutB {
    id: rules
    onDartLanded: board.drop()
  }
  lamp: ShootOutBoard {
    id: board
    color: Theme.players[scene.side.color]
    on: GameWords.isLampOn(scene.screen)
    standing: rules.standing
    falling: rules.felled

    LampLine {
      objectName: "thrower"
      at: 0.105
      size: 0.1
      text: scene.side.name
      color: board.ink
    }
    Figures {
      objectName: rules.award ? "award" : "score"
      anchors.centerIn: parent
      size: 0.45 * parent.height
      room: 0.84 * parent.width
      text: rules.award || scene.side.score
      color: board.ink
    }
    Figures {
      objectName: "score"
      visible: rules.award !== ""
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.77 * parent.height
      size: 0.12 * parent.height
      text: scene.side.score
      color: board.ink
    }
    LampLine {
      objectName: "average"
      visible: rules.award === ""
      at: 0.79
      size: 0.065
      text: GameWords.average(scene.screen, scene.side)
      color: board.ink
    }
    HitEffectHost {
      sparesFoot: true
    }
  }

  PracticeColumn {
    id: column
    frame: scene
    game: rules
    slots.inset: 0.3

    ShootOutPanel {
      Layout.topMargin: Theme.wire - Theme.gap
      multiplier: rules.multiplier
      dartsLeft: rules.dartsLeft
      blocksLeft: rules.blocksLeft
    }
    PracticeRivals {
      screen: scene.screen
    }
  }
  Repeater {
    model: rules.balls.length
    Multiplier {
      required property int index
      readonly property real cell: (column.width + Theme.wire) / 3
      objectName: "ball" + index
      x: (index + 0.95) * cell - width
      y: column.slots.y + 0.37 * column.slots.height - height / 2
      width: Math.min(0.35 * cell, 0.58 * column.slots.height)
      height: width
      radius: width / 2
      size: 0.42 * height
      value: rules.balls[index] ?? 0
    }
  }
}
