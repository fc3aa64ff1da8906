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

  GoldFX {
  }
  Item {
    objectName: "banner"
    visible: false
    anchors.fill: parent

    InfoEffectController {
      length: 2
      clip: "HitFail"
    }
  }
  InfoUIColorEffect {
  }
}
