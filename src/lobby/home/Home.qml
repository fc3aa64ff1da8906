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
  readonly property MainLobbyController controller: lobby
  readonly property HomeAccount user: account
  objectName: "home"
  back: ""
  inHand: true
  lampShare: account.hasServer ? 0.45 : 0.55
  lamp: StandbyLamp {
    id: light
    objectName: "play"
    visible: !guard.isHeron
    y: (parent.height - height - tour.given) / 2
    width: tour.visible ? Math.min(parent.width - tour.number, Theme.lampSize - tour.given) : parent.width
    height: width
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

  // During the tour its hints say what the rows do.
  component HomeRow: ListRow {
    property string says
    Layout.fillHeight: true
    detail: tour.visible ? "" : says
    chosen: tour.pointedAt === this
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
    id: menu
    visible: !guard.isHeron
    y: (parent.height - tour.given - height - (account.hasServer || tour.visible ? version.height : 0)) / 2
    width: parent.width
    height: Math.min(parent.height - tour.given - version.height - Theme.gap, (account.hasServer ? 8.5 : 6) * Theme.touch)
    spacing: 0

    Figures {
      objectName: "edition"
      visible: lobby.isBasketball
      Layout.bottomMargin: Theme.space
      size: 125 * Theme.unit
      room: parent.width
      text: Texts.basketball
    }
    Repeater {
      model: account.hasServer ? 1 : 0

      HomeHead {
        Layout.bottomMargin: Theme.gap
        account: home.user
        onCodesAsked: lobby.OpenCodes()
        onUsed: tour.end()
      }
    }
    BluetoothSignals {
      id: boardRow
      Layout.fillHeight: true
      chosen: tour.pointedAt === this
    }
    HomeRow {
      id: byHandRow
      objectName: "scoreBoard"
      visible: !lobby.isBasketball
      title: Texts.scoreBoard
      says: Texts.scoreBoardDetail
      sound: "submit"
      onTapped: lobby.PlayByHand()
    }
    HomeRow {
      id: onlineRow
      objectName: "online"
      visible: account.hasServer
      title: Texts.online
      says: Texts.onlineDetail
      sound: "submit"
      onTapped: lobby.DoOnLine()
    }
    HomeRow {
      id: playersRow
      objectName: "players"
      title: Texts.players
      says: Texts.playersDetail
      onTapped: account.DoClickPlayers()
    }
    HomeRow {
      id: settingsRow
      objectName: "settings"
      title: Texts.settings
      says: Texts.settingsDetail
      onTapped: lobby.OpenSettings()
    }
  }
  NoticeLine {
    anchors.bottom: version.bottom
    width: version.x - Theme.gap
  }
  VersionLabel {
    id: version
    anchors.right: parent.right
    anchors.bottom: parent.bottom
    anchors.bottomMargin: tour.given
  }
  ActionToVuradir2 {
    id: successor
  }
  Item {
    parent: home
    z: 1
    anchors.fill: parent

    Repeater {
      model: guard.isHeron ? 1 : 0

      HeronMenu {
        lobby: home.controller
        account: home.user
        foot: version.height
      }
    }
    Tour {
      id: tour
      isWanted: !guard.isHeron && !account.isNoticeShown
      rows: [[boardRow, Texts.tourBoard], [byHandRow, Texts.tourByHand], [onlineRow, Texts.tourOnline], [playersRow, Texts.tourPlayers], [settingsRow, Texts.tourSettings]]
      rowWithFaces: playersRow
      column: menu
      lamp: light
    }
    Repeater {
      model: lobby.showsCodes ? 1 : 0

      CodePanel {
        onWentBack: lobby.showsCodes = false
      }
    }
    Repeater {
      model: String(successor.picture) ? 1 : 0

      SuccessorNotice {
        action: successor
      }
    }
    Repeater {
      model: account.asksForNickName ? 1 : 0

      NickNameEditor {
        account: home.user
      }
    }
  }
}
