import QtQuick
import Darts.Ui

// A dartboard by its real measures. It opens: the rings move outwards and leave room for a lamp.
Item {
  id: board
  property real opening: 0  // 0 the real board, 1 open
  property alias roomy: face.roomy  // rings and bull are wide enough for a finger
  property var lit: []      // "D20" "T20" "25" "BULL"; "I20" and "O20" are the inner and outer single, "20" is both
  property color litColor: Theme.lamp
  property var colors: ({})  // of single fields, where a game needs more than lit and unlit: {"7": "red"}
  property string hit        // a dart that has just landed: its number flashes, the ring struck brightest
  property int chase: -1     // the number that a light has reached which runs round the board, counted from the top
  property bool chasing      // the light runs by itself
  property color bright: Theme.lamp
  property color dark: Theme.field
  property color flash: litColor  // of a hit and of the running light

  readonly property BoardFace face: face
  readonly property var order: face.order  // the numbers, clockwise from the top
  readonly property real radius: Math.min(width, height) / 2
  readonly property real hub: face.hub  // the radius inside the triples

  Behavior on opening {
    enabled: board.visible
    NumberAnimation {
      duration: Theme.turn
      easing.type: Easing.InOutCubic
    }
  }

  // No animation: that would draw sixty frames a second for five steps.
  Timer {
    running: board.chasing && board.visible
    interval: 200
    repeat: true
    triggeredOnStart: true
    onTriggered: board.chase = (board.chase + 1) % 20
    onRunningChanged: board.chase = -1
  }
  BoardFace {
    id: face
    anchors.fill: parent
    opening: board.opening
    wire: Theme.wire
    lit: board.lit
    colors: board.colors
    hit: board.hit
    chase: board.chase
    litColor: board.litColor
    bright: board.bright
    dark: board.dark
    flash: board.flash
    unlit: Theme.arena
    numberColor: Theme.lamp
  }
}
