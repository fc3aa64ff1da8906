pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Lobby

// Home on a key-pad unit: large buttons, and at their right the lamp of the one that was pressed, which leads on.
// Left alone, the buttons take the whole screen, and light runs through them. They keep it until one is pressed.
Item {
  id: menu
  required property MainLobbyController lobby
  required property HomeAccount account
  property real foot  // height that stays free below
  readonly property var buttons: [  // in the order of HeronMenuController.Button
    {
      "name": "play",
      "title": Texts.playWithBoard,
      "detail": Texts.keypadPlayDetail,
      "isThere": true,
      "open": () => lobby.Play()
    }, {
      "name": "scoreBoard",
      "title": Texts.scoreBoard,
      "detail": Texts.scoreBoardDetail,
      "isThere": !lobby.isBasketball,
      "open": () => lobby.PlayByHand()
    }, {
      "name": "settings",
      "title": Texts.settings,
      "isThere": true,
      "open": () => lobby.OpenSettings()
    }, {
      "name": "online",
      "title": Texts.online,
      "detail": Texts.onlineDetail,
      "isThere": account.hasServer,
      "open": () => lobby.DoOnLine()
    }, {
      "name": "players",
      "title": Texts.players,
      "detail": Texts.playersDetail,
      "isThere": true,
      "open": () => account.DoClickPlayers()
    }]
  readonly property bool isIdle: controller.idleState > 0
  objectName: "heronMenu"
  x: Theme.safe.x + Theme.space
  y: Theme.safe.y + Theme.space
  width: Theme.safe.width - 2 * Theme.space
  height: Theme.safe.height - 2 * Theme.space - foot

  // The light that fills a button from one side, with the title in ink on it.
  component Bar: Rectangle {
    id: bar
    required property int index
    readonly property var button: menu.buttons[index]
    readonly property color light: index === HeronMenuController.Settings ? Theme.lamp : controller.colorToUse(index)
    property real fill
    property bool fillsFromRight
    visible: button.isThere
    Layout.fillWidth: true
    Layout.fillHeight: true
    color: Theme.field

    FitWords {
      id: title
      x: Theme.space
      width: bar.width - 2 * x
      height: bar.height
      verticalAlignment: Text.AlignVCenter
      text: bar.button.title
      color: bar.light
      font.pixelSize: Math.max(1, Math.min(1.3 * Theme.title, 0.55 * height))
    }
    Rectangle {
      id: lit
      readonly property bool isScenery: true
      x: bar.fillsFromRight ? bar.width - width : 0
      width: bar.fill * bar.width
      height: bar.height
      clip: true
      color: bar.light

      FitWords {
        x: title.x - lit.x
        width: title.width
        height: title.height
        verticalAlignment: Text.AlignVCenter
        text: title.text
        color: Theme.ink
        font.pixelSize: title.font.pixelSize
      }
    }
  }

  HeronMenuController {
    id: controller
    onChosen: button => menu.buttons[button].open()
  }
  ColumnLayout {
    objectName: "NormalButton"
    visible: !menu.isIdle
    y: Theme.portrait && area.visible ? area.height + Theme.gap : 0
    width: Theme.portrait || !area.visible ? menu.width : area.x - Theme.space
    height: menu.height - y
    spacing: Theme.wire

    Repeater {
      model: menu.buttons.length

      Bar {
        id: normal
        objectName: button.name
        fill: index === controller.openButton ? 1 : 0
        Behavior on fill  {
          NumberAnimation {
            duration: Theme.change
            easing.type: Easing.OutCubic
          }
        }

        Pressable {
          onTapped: controller.OpenNormalButton(normal.index)

          HighlightingColorA {
          }
        }
      }
    }
    RowLayout {
      Layout.fillHeight: false
      Layout.topMargin: Theme.gap
      spacing: Theme.gap

      HomeHead {
        visible: menu.account.hasServer
        Layout.rightMargin: -Theme.gap
        account: menu.account
        onCodesAsked: menu.lobby.OpenCodes()
      }
      AppButton {
        objectName: "ShowVolume"
        implicitWidth: Theme.touch
        kind: "plain"
        onTapped: controller.ShowVolume()

        LineIcon {
          anchors.centerIn: parent
          name: "sound"
          color: Theme.quiet
        }
      }
    }
  }
  Lamp {
    id: area
    readonly property var button: menu.buttons[controller.openButton]
    objectName: "RightArea"
    visible: controller.openButton >= 0
    x: (menu.width - width) / (Theme.portrait ? 2 : 1)
    y: Theme.portrait ? 0 : (menu.height - height) / 2
    width: Theme.portrait ? Math.min(menu.width, 0.45 * menu.height) : Math.min(menu.height, 0.52 * menu.width)
    height: width
    color: controller.colorToUse(controller.openButton)
    rim.bright: controller.outsideColor(controller.openButton)
    action: Texts.nextStep
    onTapped: button.open()

    LampText {
      word: area.button?.title ?? ""
      below: area.button?.detail ?? ""
    }
  }
  ColumnLayout {
    objectName: "IdleButton"
    visible: menu.isIdle
    anchors.fill: parent
    anchors.bottomMargin: Theme.gap / 2
    spacing: Theme.wire

    Repeater {
      model: menu.isIdle ? menu.buttons.length : 0

      Bar {
        id: idle
        objectName: "idle" + index
        fillsFromRight: controller.idleState === 2 && index % 2 === 1

        PressShield {
          modal: false
        }
        SequentialAnimation on fill  {
          loops: Animation.Infinite

          PauseAnimation {
            duration: idle.index * Theme.change
          }
          NumberAnimation {
            to: 1
            duration: 2 * Theme.turn
            easing.type: Easing.InOutCubic
          }
          PauseAnimation {
            duration: 4 * Theme.turn
          }
          NumberAnimation {
            to: 0
            duration: 2 * Theme.turn
            easing.type: Easing.InOutCubic
          }
          PauseAnimation {
            duration: (2 * menu.buttons.length - idle.index) * Theme.change
          }
        }
      }
    }
  }
}
