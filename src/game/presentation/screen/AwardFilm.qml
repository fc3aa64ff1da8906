import QtQuick
import Darts.Engine
import Darts.Ui
import Darts.Game.Presentation

// The thrower's lamp grows over the screen, and the film plays on it. The lamp goes back while the film covers it.
Item {
  id: award
  required property GameScreenState screen
  property alias lampShare: show.lampShare
  signal skipped
  anchors.fill: parent

  AwardShow {
    id: show
    objectName: "award"
    shown: award.screen.isAwardShown && !film.covers
    opacity: shown || film.visible ? 1 : 0
    enabled: opacity > 0  // unseen, it is still shrinking for a moment, and would swallow taps
    title: GameWords.award(award.screen.award)
    score: award.screen.award && award.screen.turnScore || ""
    darts: award.screen.award ? award.screen.darts : []
    color: Theme.players[award.screen.sides[award.screen.throwingSide].color]
  }
  Rectangle {
    id: film
    readonly property bool covers: award.screen.isAwardFilmShown && opacity === 1
    objectName: "awardFilm"
    anchors.fill: parent
    visible: opacity > 0
    opacity: award.screen.isAwardFilmShown ? 1 : 0
    color: Theme.arena
    Behavior on opacity {
      NumberAnimation {
        duration: Theme.change
      }
    }

    PressShield {
      visible: award.screen.isAwardFilmShown
      onClicked: award.skipped()
    }
    VideoPicture {
      anchors.fill: parent
      player: award.screen.awardFilm
    }
  }
}
