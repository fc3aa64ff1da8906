pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The drinking game. Each sub-game has its own lamp beside the one column; draw and result lie over both.
LocalGame {
  id: scene
  readonly property GameDrink drink: GameDrink {
  }
  objectName: "drink"
  game: drink
  lampShare: 0.46
  promptFigure: drink.turnFigure
  promptScores: drink.scores

  // A lamp that exists only while its sub-game runs.
  component View: Repeater {
    property bool isShown
    model: isShown ? 1 : 0
  }

  lamp: [
    ThrowerLamp {
      id: scoreLamp
      visible: scene.drink.view === "score"
      screen: scene.screen
      signs: scene.drink.rounds > 1 ? "" : scene.drink.subGameName  // the kinds of Count-Up look alike
      HalfItCut {
        stage: scene.drink.cutStage
        score: scoreLamp.side.score
        color: scoreLamp.color
      }
    },
    View {
      isShown: scene.drink.view === "cricket"
      SubGameLamp {
        game: scene.drink
        on: false
        foot: ""
        CricketTable {
          objectName: "marks"
          anchors.centerIn: parent
          width: 0.84 * parent.width
          room: parent.height
          targets: Array.from(scene.screen.targets, target => target === 25 ? "BULL" : String(target))
          sealed: scene.screen.sealedTargets
          players: Array.from(scene.drink.sides, side => Theme.players[side.color])
          marks: Array.from(scene.drink.sides, (side, index) => scene.screen.sides[index].marks)
          thrower: scene.screen.throwingSide
          strokes: scene.screen.hasStrokeMarks
        }
        BigMarks {
          screen: scene.screen
        }
      }
    },
    View {
      isShown: scene.drink.view === "challenge"
      ChallengeLamp {
        game: scene.drink
      }
    },
    View {
      isShown: scene.drink.view === "counter"
      CounterLamp {
        game: scene.drink
      }
    },
    View {
      isShown: scene.drink.view === "digits"
      DigitsLamp {
        game: scene.drink
      }
    },
    View {
      isShown: scene.drink.view === "clock"
      ClockLamp {
        game: scene.drink
      }
    },
    View {
      isShown: scene.drink.view === "slot"
      SlotMachine {
        game: scene.drink
      }
    }
  ]

  shows: [
    DrinkDraw {
      anchors.fill: parent
      visible: scene.drink.phase === GameDrink.Draw
      names: scene.drink.names
      number: scene.drink.number
      rounds: scene.drink.rounds
      stake: scene.drink.stake
      sides: scene.drink.sides
    },
    DrinkResult {
      anchors.fill: parent
      visible: scene.drink.phase === GameDrink.Result
      gameName: scene.drink.subGameName
      rows: scene.drink.rows
      word: scene.drink.rows[0]?.rank === "draw" ? Texts.drawn : Texts.cheers
    }
  ]

  TurnColumn {
    frame: scene
    note: scene.drink.subGameName

    DrinkScores {
      width: parent.width
      height: (history.visible ? history : strip).y - Theme.gap
      game: scene.drink
    }
    MarkHistory {
      id: history
      visible: scene.drink.view === "cricket" && y > 2 * height
      y: strip.y - height - Theme.gap
      width: parent.width
      screen: scene.screen
    }
    DrinkStrip {
      id: strip
      y: parent.height - height
      width: parent.width
      height: Math.min(140 * Theme.unit, 0.2 * Theme.columnWidth, 0.4 * parent.height)
      sides: scene.drink.sides
      current: scene.screen.throwingSide
    }
  }
}
