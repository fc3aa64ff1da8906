pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The winner's lamp, and beside it his picture, or those of his team. Without winners it is a draw.
Arena {
  id: panel
  property var winners: []  // of each: name, photo
  property int player       // their colour
  property alias verb: lamp.verb
  objectName: "winner"
  anchors.fill: parent
  back: ""
  FadeIn on opacity {
    running: panel.visible
  }

  lamp: WinnerLamp {
    id: lamp
    color: names.length ? Theme.players[panel.player] : Theme.lamp
    names: panel.winners.map(winner => winner.name)
  }

  Row {
    id: photos
    readonly property real side: Math.min(0.8 * parent.height, parent.width / Math.max(1.25, panel.winners.length))
    anchors.centerIn: parent
    spacing: Theme.wire
    NumberAnimation on scale {
      running: panel.visible
      from: 0.8
      to: 1
      duration: Theme.turn
      easing.type: Easing.OutBack
    }

    Repeater {
      model: panel.winners
      Photo {
        required property var modelData
        width: photos.side
        name: modelData.name
        source: modelData.photo
        color: Theme.players[panel.player]
      }
    }
  }
}
