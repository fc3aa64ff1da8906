import QtQuick
import Darts.Ui
import Darts.Game

// Target. First the board is the choice; then it opens round a small lamp that counts the hits.
LocalGame {
  id: scene
  readonly property SideState side: screen.sides[screen.throwingSide]
  readonly property bool isChoosing: !rules.choice.isConfirmed
  objectName: "target"
  lampShare: isChoosing || screen.sideCount < 3 ? 0.48 : 0.43
  promptFigure: "+" + Array.from(screen.dartsCount).filter(Boolean).length
  game: Game_Target {
    id: rules
    onDartLanded: counts => shot.fire(counts)
  }
  lamp: [
    TargetBoard {
      id: board
      anchors.fill: parent
      isOpen: !scene.isChoosing
      on: GameWords.isLampOn(scene.screen)
      tone: scene.isChoosing ? Theme.glow : Theme.players[scene.side.color]
      chosen: scene.isChoosing ? rules.choice.areas : rules.panel.lit
      onTapped: area => rules.choice.Toggle(area)

      LampLine {
        objectName: "thrower"
        at: 0.08
        size: 0.125
        text: scene.side.name
        color: board.ink
      }
      Figures {
        id: hits
        objectName: "score"
        x: (parent.width - width - goal.width) / 2
        y: (parent.height - height) / 2
        size: 0.45 * parent.height
        room: 0.56 * parent.width
        text: scene.side.score
        color: board.ink
      }
      Figures {
        id: goal
        objectName: "goal"
        anchors.left: hits.right
        anchors.bottom: hits.bottom
        anchors.leftMargin: 0.025 * parent.width
        size: 0.34 * hits.size
        text: scene.screen.seriesGame ? "" : "/" + rules.choice.count  // there nobody reaches it
        color: board.ink
      }
      LampLine {
        objectName: "average"
        at: 0.79
        size: 0.085
        text: GameWords.average(scene.screen, scene.side)
        color: board.ink
      }
      HitEffectHost {
      }
    },
    TargetShot {
      id: shot
      visible: rules.hole !== "" && time < 1
      spot: board.middleOf(rules.hole)
      color: board.tone
    }
  ]

  TargetChoice {
    visible: scene.isChoosing
    choice: rules.choice
    gameName: scene.screen.gameName
  }
  PracticeColumn {
    visible: !scene.isChoosing
    frame: scene
    game: rules
    note: scene.screen.gameName + (scene.screen.seriesGame ? "" : " x" + rules.choice.count)

    PracticeCounters {
      screen: scene.screen
      counters: rules.counters
    }
  }
}
