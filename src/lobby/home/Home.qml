pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Board
import Darts.Game
import Darts.Lobby

// The board with Play in its middle; beside it the board's link, play by hand, and the settings.
Arena {
  id: home
  objectName: "home"
  back: ""
  inHand: true
  lampShare: account.hasServer ? 0.5 : 0.55
  lamp: StandbyLamp {
    id: light
    objectName: "play"
    anchors.fill: parent
    tappable: true
    rim {
      opening: 0.3
      bright: Theme.lamp
      dark: Theme.field
    }
    onTapped: lobby.Play()

    Drawing {
      anchors.centerIn: parent
      width: parent.width + 2
      name: lobby.isBasketball ? "basketball-home" : ""
    }
    FitWords {
      anchors.centerIn: parent
      width: parent.width * 0.8
      horizontalAlignment: Text.AlignHCenter
      verticalAlignment: Text.AlignVCenter
      text: Texts.playWithBoard
      color: Theme.ink
      font.pixelSize: Math.max(1, 0.29 * parent.width)
    }
  }

  AppButton {
    objectName: "showCenter"
    parent: home
    visible: Theme.portrait
    x: Theme.safe.right - width
    y: Theme.safe.y
    width: Theme.touch
    kind: "plain"
    large: true
    text: "+"
    onTapped: light.ring.ShowHideCenter()
  }
  MainLobbyController {
    id: lobby
    guard: guard
  }
  LobbyGuard {
    id: guard
    onScoreBoardAsked: lobby.PlayByHand()
  }
  BluetoothInit {
  }
  HomeAccount {
    id: account
  }
  ColumnLayout {
    y: (parent.height - height - (account.hasServer ? version.height : 0)) / 2
    width: parent.width
    height: Math.min(parent.height - Theme.space, (account.hasServer ? 7.5 : 5) * Theme.touch)
    spacing: 0

    Figures {
      objectName: "edition"
      visible: lobby.isBasketball
      Layout.bottomMargin: Theme.space
      size: 125 * Theme.unit
      room: parent.width
      text: Texts.basketball
    }
    HomeHead {
      visible: account.hasServer
      Layout.bottomMargin: Theme.gap
      account: account
      onCodesAsked: lobby.OpenCodes()
    }
    BluetoothSignals {
      Layout.fillHeight: true
    }
    ListRow {
      objectName: "scoreBoard"
      visible: !lobby.isBasketball
      Layout.fillHeight: true
      title: Texts.scoreBoard
      detail: Texts.scoreBoardDetail
      sound: "submit"
      onTapped: lobby.PlayByHand()
    }
    ListRow {
      objectName: "online"
      visible: account.hasServer
      Layout.fillHeight: true
      title: Texts.online
      detail: Texts.onlineDetail
      sound: "submit"
      onTapped: lobby.DoOnLine()
    }
    ListRow {
      objectName: "settings"
      Layout.fillHeight: true
      title: Texts.settings
      detail: Texts.settingsDetail
      onTapped: lobby.OpenSettings()
    }
  }
  NoticeLine {
    anchors.bottom: parent.bottom
    width: version.x - Theme.gap
  }
  VersionLabel {
    id: version
    anchors.right: parent.right
    anchors.bottom: parent.bottom
  }
  Item {
    parent: home
    anchors.fill: parent

    Repeater {
      model: lobby.showsCodes ? 1 : 0

      CodePanel {
        onWentBack: lobby.showsCodes = false
      }
    }
    NickNameEditor {
      account: account
    }
  }
}
