import QtQuick
import Darts.Ui
import Darts.Net

// The server's notice. One that is too long for its line runs through it.
Item {
  id: line
  readonly property string text: notices.notice
  readonly property real overhang: words.implicitWidth - width
  objectName: "notice"
  opacity: text ? 1 : 0  // hidden, it would stop its own script
  implicitHeight: words.implicitHeight
  clip: true

  AnnouncementController {
    id: notices
  }
  Words {
    id: words
    text: line.text
    font.pixelSize: Theme.caption

    SequentialAnimation on x  {
      running: line.text !== "" && line.overhang > 0
      loops: Animation.Infinite
      onStopped: words.x = 0

      PauseAnimation {
        duration: 1200
      }
      NumberAnimation {
        from: 0
        to: -line.overhang
        duration: Math.max(0, 6 * line.overhang / Theme.unit)
      }
      PauseAnimation {
        duration: 1200
      }
      PropertyAction {
        value: 0
      }
    }
  }
}
