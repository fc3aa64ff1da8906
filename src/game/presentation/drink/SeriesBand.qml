import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// In a drinking series a game has no start show: for its first seconds a band over the lamp says what is played.
Item {
  id: place
  required property GameScreenState screen
  readonly property real face: 2 * rim.hub - 4 * Theme.wire

  Board {
    id: rim
    visible: false
    anchors.fill: parent
    opening: 1
  }
  Item {
    id: band
    objectName: "InfoPanel"
    property real told: place.screen.isStartShown ? 1 : 0
    visible: told > 0
    anchors.centerIn: parent
    width: place.face
    height: 0.52 * told * width
    clip: true
    Behavior on told {
      NumberAnimation {
        duration: Theme.change
      }
    }

    Rectangle {
      anchors.centerIn: parent
      width: band.width
      height: width
      radius: width / 2
      color: Theme.lamp
    }
    Words {
      readonly property bool isScenery: true
      readonly property string name: SeatWords.breakable(place.screen.seriesGame)
      anchors.centerIn: parent
      width: 0.8 * band.width
      height: 0.44 * band.width
      horizontalAlignment: Text.AlignHCenter
      verticalAlignment: Text.AlignVCenter
      lineHeight: 0.85
      text: GroupWords.linesOf(name, width / font.pixelSize)
      color: Theme.ink
      font.pixelSize: GroupWords.sizeInLines([name], Qt.size(width, height), 0.15 * band.width, lineHeight)
    }
  }
}
