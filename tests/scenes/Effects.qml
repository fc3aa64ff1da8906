import QtQuick
import Darts.Ui
import Darts.Game

Arena {
  lamp: RingLamp {
    objectName: "lamp"
    anchors.fill: parent
    color: Theme.players[0]

    ScoreBlock {
      name: "Alex"
      score: "441"
      average: "Avg 58.3"
    }
    HitEffectHost {
    }
  }
}
