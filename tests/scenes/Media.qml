import QtQuick
import Darts.Engine

Item {
  SoundTrack {
    clip: "MainBackgroundTrackPlayer"
    loops: true
  }
  VideoPlayer {
    id: film
    source: "Ton80"
  }
  VideoPicture {
    anchors.fill: parent
    player: film
  }
  Image {
    objectName: "photo"
  }
}
