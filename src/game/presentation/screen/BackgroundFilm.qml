import QtQuick
import Darts.Engine
import Darts.Ui

// A game's own film. It loops without its sound, and is as faint as a player's picture.
Rectangle {
  id: back
  property alias source: film.source
  objectName: "backgroundFilm"
  anchors.fill: parent
  color: Theme.arena
  Component.onCompleted: film.Play()

  VideoPicture {
    anchors.centerIn: parent
    width: Math.max(back.width, back.height)
    height: back.height
    opacity: 0.2
    player: film
  }
  VideoPlayer {
    id: film
    loops: true
    volume: 0
  }
}
