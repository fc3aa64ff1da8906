import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The lamp is off while a hand is at the board. It says what the turn brought and where that leaves the thrower; its rim
// counts down, and the light is already with the next player.
Arena {
  id: prompt
  required property GameScreenState screen
  property string figure
  property string note
  property var scores: []  // in place of those of the sides
  readonly property SideState side: screen.sides[screen.throwingSide]
  readonly property SideState next: screen.sides[Math.max(0, screen.nextSide)]
  readonly property bool isLastTurn: screen.nextSide < 0
  readonly property int seconds: visible ? screen.promptSeconds : 0
  readonly property string request: !screen.isBoardEmpty ? Texts.removeDarts : isLastTurn ? "" : Texts.dartsHeld
  readonly property color player: Theme.players[side.color]
  signal nextAsked
  signal undoAsked
  signal bounceOutAsked
  objectName: "prompt"
  anchors.fill: parent
  visible: screen.isPromptShown && !screen.isScoreBoard  // by hand, TurnEndLamp asks
  back: ""
  onSecondsChanged: countdown.ResetRemainTime(seconds)
  FadeIn on opacity {
    running: prompt.visible
  }

  lamp: Lamp {
    anchors.fill: parent
    on: false
    color: prompt.player
    share: countdown.share

    FitWords {
      objectName: "turnNote"
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.155 * parent.height - height / 2
      width: 0.56 * parent.width
      horizontalAlignment: Text.AlignHCenter
      text: prompt.screen.isBust ? Texts.bust : prompt.note || GameWords.award(prompt.screen.award) || prompt.side.name
      color: prompt.player
      font.pixelSize: 0.08 * parent.height
    }
    Figures {
      objectName: "turnScore"
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.45 * parent.height - height / 2
      size: 0.42 * parent.height
      room: 0.8 * parent.width
      text: prompt.visible ? prompt.figure : ""
      color: prompt.player
    }
    Rectangle {
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.71 * parent.height
      width: 0.87 * parent.width
      height: 1.5 * Theme.wire
      color: Theme.dim(prompt.player, 0.4)
    }
    Figures {
      objectName: "scoreAfter"
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.755 * parent.height
      size: 0.17 * parent.height
      room: 0.44 * parent.width
      text: prompt.visible ? prompt.scores[prompt.screen.throwingSide] ?? prompt.side.score : ""
    }
  }

  RemoveDartsController {
    id: countdown
  }
  ColumnLayout {
    id: column
    anchors.fill: parent
    spacing: Theme.gap

    RowLayout {
      Layout.fillHeight: false
      spacing: Theme.gap
      // The words follow the place that the layout gives them, and never ask it for another.
      Item {
        Layout.fillWidth: true
        Layout.preferredHeight: (Theme.portrait ? 1.3 : 2.4) * Theme.title
        Words {
          anchors.fill: parent
          verticalAlignment: Text.AlignVCenter
          text: GroupWords.linesOf(prompt.request, width / font.pixelSize)
          font.pixelSize: GroupWords.sizeInLines([prompt.request], Qt.size(width, height), 1.1 * Theme.title, lineHeight)
          lineHeight: 0.95
        }
      }
      // Its place is kept, so that the words don't jump when the count begins.
      Item {
        visible: prompt.screen.promptSeconds > 0
        Layout.preferredWidth: 1.3 * Theme.figure
        Layout.fillHeight: true
        Figures {
          objectName: "promptCount"
          visible: countdown.secondsShown > 0
          anchors.right: parent.right
          anchors.verticalCenter: parent.verticalCenter
          text: countdown.secondsShown
          color: Theme.quiet
        }
      }
    }
    TurnSlots {
      Layout.maximumHeight: 0.26 * column.height
      screen: prompt.screen
    }
    PlayerCard {
      objectName: "promptNext"
      Layout.fillWidth: true
      Layout.fillHeight: true
      enabled: prompt.screen.canPassTurn
      kind: "next"
      sound: ""
      player: prompt.isLastTurn ? Theme.lamp : Theme.players[prompt.next.color]
      name: prompt.isLastTurn ? Texts.toResult + (prompt.screen.waitsFor ? "" : "  →") : prompt.screen.nextName
      detail: prompt.isLastTurn || prompt.screen.waitsFor ? "" : Texts.next + "  →"
      detailSize: Theme.heading
      score: prompt.isLastTurn ? "" : prompt.scores[prompt.screen.nextSide] ?? prompt.next.score
      onTapped: prompt.nextAsked()
    }
    ButtonRow {
      Layout.fillWidth: true
      visible: prompt.screen.canUndo || prompt.screen.canBounceOut
      texts: [Texts.undo, Texts.bounceOut]
      names: ["promptBack", "promptBounce"]
      disabled: prompt.screen.isOnline ? [1] : []
      sound: ""
      onTapped: index => index === 0 ? prompt.undoAsked() : prompt.bounceOutAsked()
    }
  }
}
