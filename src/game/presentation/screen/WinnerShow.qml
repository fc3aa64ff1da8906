import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The moment of winning: in the thrower's place the lamp of who has won, and beside it the figure that did it. From the field of
// the last dart on, the board lights up in his colour, to both sides. After little more than a second nothing moves any more.
Arena {
  id: panel
  property var winners: []  // of each: name, photo, color. None: nobody has won
  property bool isDraw      // they are level
  property string verb
  property alias hit: lamp.hit
  property alias figure: figure.text
  property alias note: note.text
  readonly property bool isWon: winners.length > 0 && !isDraw
  objectName: "winner"
  anchors.fill: parent
  back: ""

  lamp: WinnerLamp {
    id: lamp
    cover: 0
    reached: -1
    color: panel.isWon ? Theme.players[panel.winners[0].color] : Theme.lamp
    shades: Array.from(new Set(panel.winners.map(winner => winner.color)), player => Theme.players[player])
    faces: panel.winners
    names: panel.isWon ? panel.winners.map(winner => winner.name) : [panel.isDraw ? Texts.drawn : Texts.legLeft]
    verb: panel.isWon ? panel.verb : panel.winners.length === 2 ? panel.winners.map(winner => winner.name).join(" · ") : ""
    function lightUp() {
      reached = -1;
      light.running = visible && shades.length > 0;
    }
    onVisibleChanged: lightUp()
    Component.onCompleted: lightUp()  // made when it is needed, it is visible from the start

    NumberAnimation on rise {
      running: lamp.visible
      from: 0
      to: 1
      duration: 0.75 * Theme.turn
      easing.type: Easing.OutBack
    }
    // No animation: that would paint the board sixty times a second for ten steps.
    Timer {
      id: light
      interval: lamp.reached < 0 ? 200 : 100
      repeat: true
      onTriggered: running = ++lamp.reached < 10
    }
  }

  Column {
    anchors.centerIn: parent
    width: parent.width
    spacing: Theme.space

    Figures {
      id: figure
      objectName: "winnerFigure"
      anchors.horizontalCenter: parent.horizontalCenter
      size: 0.4 * Theme.shortSide
      room: 0.9 * parent.width
      color: lamp.color
    }
    FitWords {
      id: note
      objectName: "winnerNote"
      width: parent.width
      horizontalAlignment: Text.AlignHCenter
      color: Theme.quiet
      font.pixelSize: Theme.heading
    }
  }
}
