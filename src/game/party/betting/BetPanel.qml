pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Chips are placed before the first dart, while the rim counts five seconds down. The lamp confirms.
Arena {
  id: panel
  required property GameScreenState screen
  required property BettingScreenState bets
  readonly property SideState side: screen.sides[screen.throwingSide]
  readonly property int mostChips: 5
  signal chipsAsked(int count)
  signal confirmed
  objectName: "bet"
  anchors.fill: parent
  visible: bets.isBetOpen
  back: ""
  FadeIn on opacity {
    running: panel.visible
  }

  lamp: Lamp {
    objectName: "confirm"
    anchors.fill: parent
    color: Theme.players[panel.side.color]
    action: Texts.ok
    tappable: !panel.bets.isBetClosing
    sound: ""
    share: panel.bets.secondsLeft / 5
    onTapped: panel.confirmed()
    Behavior on share {
      enabled: panel.visible
      NumberAnimation {
        duration: Theme.turn
      }
    }

    LampText {
      above: panel.side.name
      figure: panel.side.score
      scale: 0.9
      transformOrigin: Item.Top
    }
    Chips {
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.63 * parent.height
      height: 0.075 * parent.height
      count: panel.bets.stake
    }
  }

  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    TurnTitle {
      screen: panel.screen
    }
    Item {
      Layout.fillWidth: true
      Layout.preferredHeight: 1.5 * Theme.title

      FitWords {
        objectName: "betPrompt"
        width: countdown.x - Theme.gap
        height: parent.height
        verticalAlignment: Text.AlignVCenter
        text: panel.bets.stake === panel.mostChips ? Texts.stakeAtLimit : panel.side.score < 1 ? Texts.allGoldStaked : Texts.placeChips
        font.pixelSize: 1.2 * Theme.title
      }
      Figures {
        id: countdown
        objectName: "countdown"
        anchors.right: parent.right
        anchors.verticalCenter: parent.verticalCenter
        text: panel.bets.secondsLeft
        color: Theme.quiet
      }
    }
    RowLayout {
      Layout.fillHeight: false
      spacing: Theme.wire

      Repeater {
        model: panel.mostChips
        AppButton {
          required property int index
          objectName: "stake" + text
          Layout.fillWidth: true
          Layout.preferredWidth: 1
          Layout.preferredHeight: 1.2 * Theme.touch
          large: true
          kind: index + 1 === panel.bets.stake ? "primary" : "secondary"
          sound: ""
          text: index + 1
          onTapped: panel.chipsAsked(index + 1)
        }
      }
    }
    Standings {
      screen: panel.screen
      hasRounds: false
    }
  }
}
