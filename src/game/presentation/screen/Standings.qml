import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The middle of a game's column: the other players, and the rounds so far where they have room. Who plays alone sees himself.
// No layout: that would miss it when its own new height shows the rounds.
Item {
  id: standings
  required property GameScreenState screen
  property alias litAbove: roundList.litAbove
  property bool hasRounds: true
  property bool hasOpponentsRounds: true  // without them his score has its full size
  readonly property bool isAlone: screen.sideCount === 1
  readonly property real roomAbove: height - (roundList.visible ? roundList.height + Theme.gap : 0)
  readonly property alias pictureWidth: waiting.pictureWidth
  Layout.fillWidth: true
  Layout.fillHeight: true

  WaitingPlayers {
    id: waiting
    width: parent.width
    height: standings.roomAbove
    screen: standings.screen
  }
  Item {
    visible: standings.isAlone
    width: parent.width
    height: standings.roomAbove

    Photo {
      id: photo
      objectName: "throwerPhoto"
      anchors.verticalCenter: parent.verticalCenter
      width: Math.min(parent.height, 0.3 * parent.width)
      name: standings.screen.sides[0].name
      source: standings.screen.sides[0].photo
      color: Theme.players[standings.screen.sides[0].color]
    }
    FitWords {
      anchors.verticalCenter: parent.verticalCenter
      x: photo.width + Theme.gap
      width: parent.width - x
      text: photo.name
      color: photo.color
      font.pixelSize: Theme.heading
    }
  }
  RoundList {
    id: roundList
    anchors.bottom: parent.bottom
    width: parent.width
    visible: standings.hasRounds && (standings.isAlone || standings.screen.sideCount === 2 && standings.height > 400 * Theme.unit)
    hasOpponent: standings.hasOpponentsRounds
    screen: standings.screen
  }
}
