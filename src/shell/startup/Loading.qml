import QtQuick
import Darts.Ui
import Darts.Shell

// Between two screens. Most changes are over in a blink, so the lamp only comes up when one takes longer.
Rectangle {
  objectName: "loading"
  z: 10
  color: Theme.arena

  AnimationProgress {
    id: change
  }
  AnimationPlayController {
    aniObj: comeUp
    delaytime: Theme.change / 1000
  }
  Arena {
    id: arena
    anchors.fill: parent
    opacity: 0
    back: ""
    lamp: Lamp {
      anchors.fill: parent
      on: false
      share: change.progress
    }
    NumberAnimation {
      id: comeUp
      target: arena
      property: "opacity"
      to: 1
      duration: Theme.change
    }

    Words {
      anchors.verticalCenter: parent.verticalCenter
      width: parent.width
      text: Texts.loading
      font.pixelSize: Theme.title
      wrapMode: Text.Wrap
    }
  }
}
