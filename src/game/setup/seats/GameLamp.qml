import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Game.Setup

// The game that is being set up, for how many, and by which rules.
StandbyLamp {
  id: lamp
  property string name
  property string rules
  property int players
  property bool isTeams
  property alias saysMatch: heading.saysMatch  // where the game is the first leg of one
  readonly property bool isNumber: Number(name) > 0
  property string lineUp: SeatWords.lineUp(players, isTeams)
  readonly property real drop: action ? 0 : 0.08  // of all that it says, where it has no foot
  anchors.fill: parent

  component Line: FitWords {
    property real at  // its middle, and the size of its letters, in shares of the lamp
    property real size
    anchors.horizontalCenter: parent.horizontalCenter
    y: at * parent.height - height / 2
    width: 0.84 * parent.width
    horizontalAlignment: Text.AlignHCenter
    verticalAlignment: Text.AlignVCenter
    color: Theme.ink
    font.pixelSize: Math.max(1, size * parent.height)
  }

  TitleTextControler {
    id: heading
  }
  Line {
    objectName: "setUpTitle"
    at: (lineCount > 1 ? 0.135 : 0.15) + lamp.drop
    size: 0.055
    width: 0.62 * parent.width
    text: GroupWords.linesOf(heading.title, width / font.pixelSize)
  }
  Figures {
    visible: lamp.isNumber
    anchors.horizontalCenter: parent.horizontalCenter
    y: (0.38 + lamp.drop) * parent.height - height / 2
    size: 0.31 * parent.height
    room: 0.76 * parent.width
    text: lamp.name
    color: Theme.ink
  }
  // A long name takes two lines before it gets smaller.
  Line {
    visible: !lamp.isNumber
    at: 0.375 + lamp.drop
    size: 0.17
    width: 0.78 * parent.width
    height: 0.35 * parent.height
    text: SeatWords.linesOf(lamp.name)
    fontSizeMode: Text.Fit
    wrapMode: SeatWords.wrapModeOf(text)
    lineHeight: 0.9
  }
  Line {
    at: (lamp.rules ? 0.6 : 0.635) + lamp.drop
    size: 0.06
    text: lamp.lineUp
  }
  Line {
    objectName: "rulesInForce"
    at: 0.68 + lamp.drop
    size: 0.05
    minimumPixelSize: 0.4 * Theme.caption  // whole, rather than large
    text: lamp.rules
  }
}
