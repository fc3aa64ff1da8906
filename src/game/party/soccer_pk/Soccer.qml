import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// The penalty shoot-out: the pitch on the lamp, and both sides' penalties beside it.
LocalGame {
  id: scene
  objectName: "soccer"
  lampShare: 0.46
  promptFigure: play.sum
  promptNote: play.scores ? Texts.goal : Texts.noGoal
  game: GamePartySoccerPk {
    id: play
  }
  lamp: SportLamp {
    id: light
    screen: scene.screen

    SoccerPitch {
      name: light.side.name
      light: light.face
      rival: Theme.players[scene.screen.sides[1 - scene.screen.throwingSide].color]
      kickOff: play.isKickOff ? Texts.fill(Texts.penaltyNumber, scene.screen.round) : ""
      angle: play.angle
      range: play.range
      near: play.range.length > 0 ? 1 : 0
      sum: play.sum
      path: play.path
      scores: play.scores
      shot: play.shot
      verdict: play.isTaken ? 1 : 0
      Behavior on near {
        NumberAnimation {
          duration: Theme.turn
          easing.type: Easing.InOutCubic
        }
      }
      Behavior on verdict {
        enabled: play.shot > 0
        NumberAnimation {
          duration: Theme.change
        }
      }
    }
  }
  panels: SoccerResult {
    objectName: "soccerResult"
    visible: scene.screen.isWinnerShown
    anchors.fill: parent
    sides: play.result
  }

  // A side's penalties, seven at a time.
  component Side: SoccerSide {
    required property GamePartySoccerPk game
    required property int index
    readonly property GameScreenState screen: game.screen
    readonly property int first: 7 * Math.floor(Math.max(0, screen.round - 1) / 7)
    objectName: "side" + index
    name: screen.sides[index].name
    player: Theme.players[screen.sides[index].color]
    score: screen.sides[index].score
    places: Math.max(5, Math.min(7, screen.roundLimit - first))
    firstRound: first + 1
    goals: (game.goals[index] ?? []).slice(first)
    current: screen.throwingSide === index ? screen.round - 1 - first : -1
  }

  TurnColumn {
    frame: scene
    hasSlots: false

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      TurnSlots {
        Layout.preferredHeight: 160 * Theme.unit
        screen: scene.screen
      }
      Side {
        game: play
        index: 0
      }
      Side {
        game: play
        index: 1
      }
    }
  }
}
