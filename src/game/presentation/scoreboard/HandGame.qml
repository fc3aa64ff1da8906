pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Board
import Darts.Game.Presentation

// A game without a board. In the lamp's place the darts are entered, on the drawn board or on keys, and there the turn is
// passed on. The column is the same for both; its middle is `standings`.
GameStage {
  id: hand
  property bool isByKeys
  property bool hasTargetKeys  // Cricket's, in place of the digits
  property string rules: GameWords.allRules(screen)  // a line for the thrower, under the title
  property alias standings: middle.data
  property alias title: title
  readonly property bool takesDarts: !screen.isTurnOver
  readonly property string pending: keyboard.shown || panel.SlotText(board.field)
  // What was typed belongs to one dart, and to one way of entering it.
  readonly property string dartAtHand: `${screen.round} ${screen.throwingSide} ${screen.darts.length} ${isByKeys}`

  // What is typed counts first. An award that it earns keeps its film, a bust is seen, and a decided game waits: passing the
  // turn on would end them.
  function enterAndPass() {
    keyboard.PressOK_Keyboard();
    if (!screen.award && !screen.isBust && !(screen.isTurnOver && screen.nextSide < 0))
      nextAsked();
  }
  objectName: "scoreBoard"
  lampShare: 0.48
  onDartAtHandChanged: keyboard.PressClear_Keyboard()

  lamp: [
    TouchBoard {
      id: board
      objectName: "touchBoard"
      anchors.fill: parent
      visible: hand.takesDarts && !hand.isByKeys
      enabled: !hand.screen.isEntryOff
      opacity: enabled ? 1 : 0.35
      player: Theme.players[hand.screen.sides[hand.screen.throwingSide].color]
      targets: hand.screen.litFields
      onThrown: field => panel.PressOK(field)
    },
    Item {
      id: keys
      objectName: "keys"
      visible: hand.takesDarts && hand.isByKeys
      enabled: !hand.screen.isEntryOff
      // Unlike the board, keys reach into the corners, where the menu and the rules have their buttons.
      anchors {
        fill: parent
        leftMargin: Theme.portrait ? Theme.safe.x + Theme.space - parent.x : Theme.touch - Theme.space
        rightMargin: Theme.portrait ? anchors.leftMargin : 0
        topMargin: Theme.portrait ? Theme.touch - Theme.space : 0
      }

      Repeater {
        model: hand.isByKeys && !hand.hasTargetKeys ? 1 : 0

        DartPad {
          anchors.fill: parent
          highestDigit: keyboard.highestDigit
          highestMultiplier: keyboard.highestMultiplier
          multiplier: keyboard.multiplier
          hasNumber: keyboard.hasNumber
          onDigitTapped: digit => keyboard.SentInputScore_Keyboard(digit)
          onMultiplierTapped: times => keyboard.PressMultiplier_Keyboard(times)
          onBullTapped: keyboard.PressBull()
          onMissTapped: keyboard.PressMiss_Keyboard()
          onClearTapped: keyboard.PressClear_Keyboard()
          onOkTapped: keyboard.PressOK_Keyboard()
        }
      }
      Repeater {
        model: hand.isByKeys && hand.hasTargetKeys ? 1 : 0

        TargetKeys {
          anchors.fill: parent
          targets: Array.from(hand.screen.targets)
          onBounceOutAsked: hand.bounceOutAsked()
        }
      }
    },
    Later {
      isNeeded: !hand.takesDarts

      TurnEndLamp {
        visible: !hand.takesDarts
        enabled: !hand.screen.isEntryOff
        screen: hand.screen
        figure: hand.promptFigure
        note: hand.promptNote
        onTapped: hand.nextAsked()
      }
    }
  ]

  component FootKey: AppButton {
    size: foot.size
    sound: ""
  }

  // The drawn board is for fingers: arrow keys begin at the way to the keys.
  RemoteControlKeyboard {
    first: hand.isByKeys ? keys : switchEntry
  }
  QuorKeyBoardScore {
    id: keyboard
  }
  QuorScoreboard_Panel {
    id: panel
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    TurnTitle {
      id: title
      screen: hand.screen
      note: hand.screen.isPromptShown && !hand.screen.isBoardEmpty ? Texts.removeDarts : GameWords.name(hand.screen)
    }
    FitWords {
      objectName: "rules"
      visible: text !== ""
      Layout.fillWidth: true
      Layout.topMargin: -0.75 * Theme.gap
      Layout.bottomMargin: -0.25 * Theme.gap
      horizontalAlignment: Text.AlignRight
      text: hand.rules
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
    RowLayout {
      Layout.fillHeight: false
      Layout.preferredHeight: Math.min(Theme.columnWidth / 4.5, (Theme.portrait ? 130 : 150) * Theme.unit)
      spacing: Theme.gap

      DartSlots {
        Layout.fillHeight: true
        Layout.preferredHeight: 1
        color: board.player
        thrown: hand.screen.darts
        counting: hand.screen.dartsCount
        aims: hand.pending ? [hand.pending] : []
        isTyped: keyboard.hasNumber
      }
      Item {
        Layout.fillHeight: true
        Layout.preferredWidth: 0.17 * Theme.columnWidth

        Figures {
          objectName: "total"
          anchors.right: parent.right
          anchors.verticalCenter: parent.verticalCenter
          size: 0.48 * parent.height
          room: parent.width
          text: hand.screen.turnScore
          color: hand.screen.darts.length > 0 ? board.player : Theme.quiet
        }
      }
    }
    Item {
      id: middle
      Layout.fillWidth: true
      Layout.fillHeight: true
    }
    FootRow {
      id: foot

      FootKey {
        objectName: "undo"
        width: foot.widthFor(implicitWidth)
        enabled: hand.screen.canUndo
        text: Texts.undo
        onTapped: hand.undoAsked()
      }
      FootKey {
        objectName: "miss"
        width: foot.widthFor(implicitWidth)
        visible: !hand.isByKeys
        enabled: hand.takesDarts && !hand.screen.isEntryOff
        text: Texts.miss
        onTapped: panel.PressMiss()
      }
      // In the middle of a turn, the darts that were not entered are misses.
      FootKey {
        objectName: "next"
        width: foot.widthFor(implicitWidth)
        enabled: hand.screen.canPassTurn && !hand.screen.isEntryOff
        text: Texts.next
        onTapped: keyboard.hasNumber ? hand.enterAndPass() : hand.nextAsked()
      }
      FootKey {
        id: switchEntry
        objectName: "switchEntry"
        width: foot.widthFor(implicitWidth)
        sound: "select"
        text: hand.isByKeys ? Texts.boardSign : "1 2 3"
        onTapped: hand.isByKeys = !hand.isByKeys
      }
    }
  }
}
