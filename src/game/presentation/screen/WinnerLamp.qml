pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The lamp of who has won. In the moment of winning his face fills it, down to his name; then his colour slides up over the
// face, and the way on is there.
Lamp {
  id: lamp
  property var names: []
  property string verb
  property int kept: 9                 // so many of these words stay when the colour has come up
  property var faces: []               // side by side, of each: name, photo, color
  property real rise: 1                // 0 to 1: they come up
  property bool slides                 // the colour comes up now
  property real cover: slides ? 0 : 1  // 0 to 1: how far it has
  property var shades: []              // of the board: more than one are level. Without any it stays dark
  property string hit                  // the last dart's field, from which the board lights up
  property int reached: 10             // so many fields to each side of it are lit
  readonly property real covered: faces.length > 0 ? cover : 1
  readonly property bool isBare: covered < 1
  readonly property real edge: names.length > 1 ? 0.5 : 0.61  // the lower one of the faces, as a share of the height
  readonly property real nameSize: names.length > 1 ? 0.13 : 0.17
  readonly property real verbSize: 0.115
  readonly property real growth: names.length > 1 ? 1 : 1.14  // of the words
  readonly property real bareY: edge + 0.015
  readonly property real coveredY: (action ? 0.43 : 0.5) - growth * heightOf(kept) / 2

  function heightOf(words: int): real {
    return 1.1 * (Math.min(words, names.length) * nameSize + (words > names.length && verb ? verbSize : 0));
  }
  // How wide the lamp is at this height.
  function chord(y: real): real {
    return 2 * Math.sqrt(Math.max(0, 0.25 - (y - 0.5) ** 2)) - 0.04;
  }

  anchors.fill: parent
  isActionShown: action !== "" && !isBare
  resting: rest.running
  onSlidesChanged: rest.restart()
  lit: reached < 10 ? [hit] : []
  rim.colors: GameWords.litBoard(rim.order, shades, hit, reached)
  rim.z: isBare ? 1 : 0  // the corners of the faces would lie on it

  // Who taps the winner's face to hurry it has not seen yet what follows.
  Timer {
    id: rest
    running: true
  }
  NumberAnimation on cover {
    running: lamp.slides
    from: 0
    to: 1
    duration: Theme.turn
    easing.type: Easing.InOutCubic
  }
  Repeater {
    model: lamp.isBare ? 1 : 0

    Item {
      id: glass
      readonly property real side: lamp.face.width
      width: side
      height: Math.round((1 - lamp.cover) * lamp.edge * side)
      clip: true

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
          width: (glass.side + Theme.wire) / lamp.faces.length - Theme.wire
          height: lamp.edge * glass.side
          clip: !isOnly

          Photo {
            x: (parent.width - width) / 2
            y: (pane.isOnly ? -0.165 : 0.02) * width + (1 - lamp.rise) * pane.height
            width: pane.isOnly ? glass.side : 1.04 * pane.height
            name: pane.modelData.name
            source: pane.modelData.photo
            color: Theme.players[pane.modelData.color]
          }
        }
      }
      Rectangle {
        anchors.bottom: parent.bottom
        width: parent.width
        height: 1.5 * Theme.wire
        color: Theme.arena
      }
      // Hides the corners.
      Disc {
        y: (glass.side - height) / 2
        share: 1.5
        color: "transparent"
        border.width: glass.side / 4 + 1
        border.color: Theme.arena
      }
    }
  }
  Column {
    id: words
    width: parent.width
    y: (lamp.bareY + lamp.covered * (lamp.coveredY - lamp.bareY)) * parent.height
    scale: 1 + lamp.covered * (lamp.growth - 1)
    transformOrigin: Item.Top

    Repeater {
      model: lamp.names.concat(lamp.verb || [])

      FitWords {
        required property int index
        required property string modelData
        readonly property bool isVerb: index === lamp.names.length
        readonly property real above: lamp.heightOf(index)
        readonly property real tall: 1.1 * (isVerb ? lamp.verbSize : lamp.nameSize)
        objectName: isVerb ? "winnerVerb" : "winnerName"
        x: (words.width - width) / 2
        width: Math.min(lamp.chord(lamp.bareY + above + 0.85 * tall), lamp.chord(lamp.coveredY + lamp.growth * (above + 0.15 * tall)) / lamp.growth) * words.width
        height: tall * words.width
        horizontalAlignment: Text.AlignHCenter
        verticalAlignment: Text.AlignVCenter
        visible: opacity > 0
        opacity: index < lamp.kept ? 1 : 1 - lamp.covered
        text: modelData
        color: Theme.ink
        font.pixelSize: tall / 1.1 * words.width
      }
    }
  }
}
