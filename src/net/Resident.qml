pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Net

// What of this folder lives as long as the app.
Item {
  NetworkState {
  }
  PingMGR {
  }
  QvNetworkController {
    id: network
  }
  ServerStatus {
    id: servers
  }
  ServerChanger {
    id: changer
  }
  SessionController {
  }
  ServiceController {
  }
  BoardsController {
  }
  PlayerInfoController {
  }
  ProfileQueries {
  }
  PlayerProfileEditController {
  }
  ChangePlayerInfoController {
  }
  StyleController {
  }
  PartnerController {
  }
  RoomController {
  }
  JoinRoomController {
    id: joining
  }
  GameRelay {
    id: gameRelay
  }
  GameOverMGR {
  }
  RoomPanels {
    anchors.fill: parent
    guest: joining
    relay: gameRelay
  }
  Repeater {
    model: servers.isListShown ? 1 : 0

    ServerList {
      anchors.fill: parent
      status: servers
      onPicked: alias => changer.ChangeTo(alias)
    }
  }
  Repeater {
    model: changer.isWaiting ? 1 : 0

    DialogBox {
      objectName: "switching"
      title: Texts.switchingServers
      text: Texts.oneMoment
    }
  }
  Repeater {
    model: network.isDisconnectedShown ? 1 : 0

    DisconnectedBox {
      objectName: "disconnected"
      text: network.isReconnecting ? Texts.reconnecting : Texts.noServerText
      onReconnect: network.To_Reconnect()
      onPlayOffline: network.To_Standalone()

      ScreenKeys {
        onBack: network.isDisconnectedShown = false
      }
    }
  }
  MaintenanceNotice {
    text: servers.maintenance
  }
  Rectangle {
    objectName: "packetListener"
    visible: network.isListenerShown
    x: Theme.safe.right - width
    y: Theme.safe.y
    width: Theme.shortSide / 2
    height: packets.height + Theme.gap
    color: Qt.alpha(Theme.arena, 0.82)

    Words {
      id: packets
      anchors.centerIn: parent
      width: parent.width - Theme.gap
      text: visible ? network.txt_packet : ""
      font.pixelSize: 0.6 * Theme.caption
    }
  }
}
