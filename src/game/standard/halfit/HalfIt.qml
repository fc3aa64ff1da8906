import QtQuick
import Darts.Ui
import Darts.Game

// Half-it. The rim lights the round's target. Three darts beside it, and the lamp is cut in two.
LocalGame {
  id: scene
  readonly property bool isKnifeToCome: rules.cutStage === 1 || rules.cutStage === 2
  readonly property string halved: rules.isHalved && !isKnifeToCome ? Texts.fill(Texts.halvedTo, thrower.side.score) : ""
  objectName: "halfIt"
  lampShare: 0.44
  promptNote: halved
  promptFigure: rules.isHalved ? "½" : screen.turnScore
  game: Game_Halfit {
    id: rules
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    hasScore: rules.cutStage < 3
    block.score: rules.cutStage > 0 ? rules.scoreBefore : side.score

    HalfItCut {
      stage: rules.cutStage
      score: rules.scoreBefore
      color: thrower.color
    }
  }

  TurnColumn {
    frame: scene
    note: scene.halved || SeatWords.breakable(GameWords.name(scene.screen))
    slotHeight: scene.screen.seriesGame ? 170 * Theme.unit : 0.26 * height

    RivalsAndRounds {
      screen: scene.screen
    }
  }
}
