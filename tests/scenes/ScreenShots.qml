import QtQuick
import Darts.Ui

// The screen as it was at the start, twice.
Rectangle {
  color: "red"

  ScreenShot {
    id: shot
  }
  Image {
    objectName: "targetLeft"
    width: parent.width / 4
    height: parent.height / 4
    source: shot.allscreen
  }
  Image {
    objectName: "targetRight"
    x: parent.width - width
    width: parent.width / 4
    height: parent.height / 4
    source: shot.allscreen
  }
}
