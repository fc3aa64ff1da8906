pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The frame of every game: its lamp, its column (the children), and all that lies over them for a while. It shows `screen`
// and answers by signals; who runs the game is none of its business.
Item {
  id: frame
  property GameScreenState screen
  property alias lamp: arena.lamp
  property alias lampShare: arena.lampShare
  property alias shows: shows.data    // a game's own, over lamp and column
  property alias panels: panels.data  // over everything
  property alias startFace: start.face  // a game's own, on the lamp of the start show
  property string roundName: Texts.round
  property bool countsMarks  // a turn without a point then says its marks
  readonly property int turnMarks: countsMarks && screen.turnScore === 0 ? Array.from(screen.roundMarks).slice(3 * (screen.round - 1)).reduce((sum, marks) => sum + Math.max(0, marks), 0) : 0
  property string promptFigure: turnMarks || screen.turnScore
  property string promptNote: turnMarks > 0 && !screen.award ? Texts.marks : ""  // in place of the thrower's name
  property var promptScores: []  // by side, where a score is no plain number
  default property alias column: column.data
  signal undoAsked
  signal bounceOutAsked
  signal nextAsked
  signal menuAsked
  signal rulesAsked
  signal startSkipped
  signal filmSkipped

  Repeater {
    id: film
    model: frame.screen.backgroundFilm ? [frame.screen.backgroundFilm] : []
    BackgroundFilm {
      required property string modelData
      source: modelData
    }
  }
  Arena {
    id: arena
    anchors.fill: parent
    back: ""
    color: film.count > 0 ? "transparent" : Theme.arena
    backdrop: frame.screen.background ?? null
    lampShare: frame.screen.sideCount === 2 && frame.height > 1.6 * frame.width ? 0.55 : 0.5

    Item {
      id: column
      anchors.fill: parent
    }
    Later {
      isNeeded: frame.screen.isNextPlayerShown && !frame.screen.isScoreBoard

      NextPlayerCard {
        screen: frame.screen
        roundName: frame.roundName
      }
    }
  }
  Repeater {
    model: frame.screen.takesTouchedDarts ? [frame] : []
    TouchedDarts {
    }
  }
  Item {
    id: shows
    anchors.fill: parent
  }
  Repeater {
    model: frame.screen.seriesGame ? 1 : 0
    SeriesBand {
      readonly property rect lampPlace: Theme.lampPlace(frame.lampShare, Theme.lampSize)
      x: lampPlace.x
      y: lampPlace.y
      width: lampPlace.width
      height: lampPlace.height
      screen: frame.screen
    }
  }
  Later {
    isNeeded: frame.screen.isPromptShown && !frame.screen.isScoreBoard

    RemoveDarts {
      screen: frame.screen
      figure: frame.promptFigure
      note: frame.promptNote
      scores: frame.promptScores
      lampShare: Math.min(frame.lampShare, 0.55)
      onNextAsked: frame.nextAsked()
      onUndoAsked: frame.undoAsked()
      onBounceOutAsked: frame.bounceOutAsked()
    }
  }
  AppButton {
    objectName: "menu"
    x: Theme.safe.x
    y: Theme.safe.y
    width: Theme.touch
    kind: "plain"
    large: true
    sound: "submit"
    text: "×"
    onTapped: frame.menuAsked()
  }
  AppButton {
    objectName: "gameRules"
    visible: frame.screen.hasRules
    x: Theme.portrait ? Theme.safe.right - width : Theme.safe.x
    y: Theme.portrait ? Theme.safe.y : Theme.safe.bottom - height
    width: Theme.touch
    kind: "plain"
    text: "?"
    onTapped: frame.rulesAsked()
  }
  Later {
    isNeeded: frame.screen.isAwardShown || frame.screen.isAwardFilmShown

    AwardFilm {
      screen: frame.screen
      lampShare: frame.lampShare
      onSkipped: frame.filmSkipped()
    }
  }
  Later {
    isNeeded: frame.screen.isWinnerShown

    WinnerPanel {
      screen: frame.screen
      lampShare: frame.lampShare
    }
  }
  GameStart {
    id: start
    screen: frame.screen
    onTapped: frame.startSkipped()
  }
  Item {
    id: panels
    anchors.fill: parent
  }
}
