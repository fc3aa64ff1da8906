import QtQuick
import Darts.Ui
import Darts.Game

// The party's Over: the lamp and column of Over, with each player's total of the whole game.
LocalGame {
  id: scene
  objectName: "partyOver"
  lampShare: screen.sideCount > 2 ? 0.44 : 0.48
  promptFigure: face.total
  game: GamePartyOver {
    id: rules
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    hasScore: false
    hasFoot: true

    OverFace {
      id: face
      name: thrower.side.name
      target: rules.target
      total: rules.totals[scene.screen.throwingSide] ?? 0
      lives: rules.balls[scene.screen.throwingSide] ?? 0
      isLost: rules.isLost
      ink: thrower.ink
      sum: thrower.side.score
    }
  }

  TurnColumn {
    id: column
    frame: scene
    slotHeight: 170 * Theme.unit

    OverRivals {
      width: parent.width
      height: page.y - Theme.gap
      screen: scene.screen
      totals: rules.totals
      balls: rules.balls
    }
    PracticeRounds {
      id: page
      anchors.bottom: parent.bottom
      width: parent.width
      screen: scene.screen
      rounds: rules.rounds
    }
  }
  OverPassButton {
    visible: rules.isPassOffered
    y: column.slots.y
    width: column.slots.width
    height: column.slots.height
    total: rules.passTotal
    onTapped: rules.DoPass()
  }
}
