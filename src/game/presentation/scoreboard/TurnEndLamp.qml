import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The prompt of a game by hand. It comes with the turn's last dart, under the finger that entered it, and leaves scores and
// undo in reach. A tap passes the turn; a bust or a knock-out puts it out.
Lamp {
  id: lamp
  required property GameScreenState screen
  property string figure
  property string note  // in place of the name
  readonly property SideState side: screen.sides[screen.throwingSide]
  readonly property int seconds: screen.isPromptShown ? screen.promptSeconds : 0
  objectName: "turnEnd"
  anchors.fill: parent
  color: Theme.players[side.color]
  on: !screen.isBust && !side.isOut
  action: !screen.canPassTurn ? "" : screen.nextSide < 0 ? Texts.toResult : screen.nextName
  sound: ""
  share: countdown.share
  onSecondsChanged: countdown.ResetRemainTime(seconds)
  FadeIn on opacity {
    running: lamp.visible
  }

  RemoveDartsController {
    id: countdown
  }
  LampText {
    above: lamp.side.isOut ? Texts.isOut : lamp.note || GameWords.award(lamp.screen.award) || lamp.side.name
    figure: lamp.screen.isBust ? "" : lamp.figure
    word: lamp.screen.isBust ? Texts.bust : ""
    ink: lamp.on ? Theme.ink : lamp.color
    action: lamp.action !== ""
  }
}
