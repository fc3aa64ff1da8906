pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The lamp of who has won: his face, as large as it can be, and below it his name. From the field of the last dart on, the board
// lights up in his colour, to both sides. After little more than a second nothing moves any more.
PictureLamp {
  id: lamp
  property var faces: []  // side by side, of each: name, photo, color
  property var names: []
  property string verb
  property color color: Theme.lamp
  property var shades: []  // of the board: more than one are level. Without any it stays dark
  property string hit      // the last dart's field
  property int reached     // so many fields to each side of it are lit
  property real rise       // 0 to 1: the faces come up
  readonly property real bandY: faces.length === 0 ? 0 : names.length > 1 ? 0.5 : 0.61  // a share of the height
  readonly property color glow: color === Theme.lamp ? Theme.glow : color
  rim.bright: Theme.dim(glow, 0.4)
  rim.dark: Theme.dim(glow, 0.24)
  rim.lit: reached < 10 ? [hit] : []
  rim.colors: GameWords.litBoard(rim.order, shades, hit, reached)

  NumberAnimation on rise {
    running: lamp.visible && lamp.faces.length > 0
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
  onVisibleChanged: {
    reached = -1;
    light.running = visible && shades.length > 0;
  }

  Rectangle {
    anchors.fill: parent
    color: Theme.fieldPressed
  }
  Repeater {
    model: lamp.faces
    Item {
      id: pane
      required property int index
      required property var modelData
      readonly property bool isOnly: lamp.faces.length === 1
      x: index * (width + Theme.wire)
      width: (lamp.side + Theme.wire) / lamp.faces.length - Theme.wire
      height: lamp.bandY * lamp.side
      clip: !isOnly

      Photo {
        x: (parent.width - width) / 2
        y: (pane.isOnly ? -0.165 : 0.02) * width + (1 - lamp.rise) * pane.height
        width: pane.isOnly ? lamp.side : 1.04 * pane.height
        name: pane.modelData.name
        source: pane.modelData.photo
        color: Theme.players[pane.modelData.color]
      }
    }
  }
  Rectangle {
    id: band
    y: Math.round(lamp.bandY * parent.height)
    width: parent.width
    height: parent.height - y
    color: lamp.color

    Rectangle {
      visible: lamp.faces.length > 0
      width: parent.width
      height: 1.5 * Theme.wire
      color: Theme.arena
    }
  }
  Column {
    id: words
    width: parent.width
    y: lamp.faces.length > 0 ? (lamp.bandY + 0.015) * parent.height : (parent.height - height) / 2

    Repeater {
      model: lamp.names.concat(lamp.verb || [])
      FitWords {
        required property int index
        required property string modelData
        readonly property bool isVerb: index === lamp.names.length
        readonly property real foot: (words.y + y + 0.85 * height) / lamp.side
        objectName: isVerb ? "winnerVerb" : "winnerName"
        x: (words.width - width) / 2
        width: (2 * Math.sqrt(Math.max(0, 0.25 - (foot - 0.5) ** 2)) - 0.04) * lamp.side  // as wide as the lamp is there
        height: 1.1 * font.pixelSize
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        text: modelData
        color: Theme.ink
        font.pixelSize: (lamp.names.length > 1 ? 0.13 : isVerb ? 0.115 : 0.17) * lamp.side
      }
    }
  }
}
