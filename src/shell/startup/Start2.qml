import QtQuick
import Darts.Engine
import Darts.Ui
import Darts.Shell

// The room is still dark, and the first light is the bull. Home opens this board.
Item {
  objectName: "startScreen"

  VideoPlayer {
    id: film
    source: "Start"
  }
  Start2Controller {
    id: start
    player: film
  }
  Arena {
    anchors.fill: parent
    back: ""
    lamp: Board {
      anchors.fill: parent
      bright: Theme.dim(Theme.glow, 0.4)
      dark: Theme.dim(Theme.glow, 0.16)
      lit: ["25", "BULL"]
    }

    Column {
      anchors.verticalCenter: parent.verticalCenter
      width: parent.width
      spacing: Theme.gap

      Words {
        width: parent.width
        text: Texts.appName
        font.pixelSize: 1.7 * Theme.title
        fontSizeMode: Text.HorizontalFit
      }
      VersionLabel {
        width: parent.width
      }
    }
  }
  DissolveAni {
    readonly property bool isIntro: start.isIntro
    anchors.fill: parent
    dur: Theme.change / 1000
    onIsIntroChanged: isIntro ? re() : play()

    Rectangle {
      anchors.fill: parent
      color: Theme.arena
    }
    VideoPicture {
      anchors.fill: parent
      player: film
    }
  }
}
