pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Net
import Darts.Lobby

// Who else waits on the party's game service.
LobbyScreen {
  id: screen
  readonly property var other: lobby.other
  readonly property bool isInvited: lobby.invitation === OnlineLobbyHandler.Received || lobby.invitation === OnlineLobbyHandler.Accepted
  chosen: lobby.chosen
  ownGame: lobby.ownGame
  isLoading: lobby.isLoading || lobby.isCutOff
  onInvited: lobby.SendInviteToPlayer()
  onWentBack: lobby.ExitOnlineLobby()

  OnlineLobbyHandler {
    id: lobby
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    FitWords {
      Layout.fillWidth: true
      text: Texts.whoIsOnline
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
    ScrollList {
      id: list
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.leftMargin: -Theme.gap
      Layout.rightMargin: -Theme.gap
      model: lobby.list

      delegate: LobbyRow {
        required property int index
        required property var model
        objectName: "row" + index
        visible: index >= 0  // not while it waits to be used again
        width: list.width
        player: model.shown ?? ({})
        chosen: player.id === screen.chosen?.id
        onTapped: lobby.Select(player.id)
      }

      Words {
        objectName: lobby.isCutOff ? "cutOff" : "nobody"
        visible: list.count === 0 && (lobby.isCutOff || !lobby.isLoading)
        x: Theme.gap
        width: list.width - 2 * x
        text: lobby.isCutOff ? Texts.connectionLost + "\n" + Texts.reconnecting : Texts.nobodyHere
        wrapMode: Text.Wrap
      }
    }
  }
  Item {
    parent: screen
    anchors.fill: parent

    Repeater {
      model: lobby.invitation === OnlineLobbyHandler.Sent ? 1 : 0

      SentInvitation {
        name: screen.other.name
        photo: lobby.otherPhoto
        game: withBull(lobby.ownGame, lobby.ownBull)
        rating: screen.other.rating ?? ""
        onAnswered: lobby.SendDeny()
      }
    }
    Repeater {
      model: screen.isInvited ? 1 : 0

      InvitationBox {
        readonly property var other: screen.other
        readonly property bool isOpen: lobby.invitation === OnlineLobbyHandler.Received
        readonly property string rating: other.rating ? Texts.fill(Texts.ratingOf, other.rating) : ""
        name: other.name
        photo: lobby.otherPhoto
        title: lobby.isList ? Texts.partyInvitation : `${Texts.youAreInvited} (${name})`
        text: !isOpen ? Texts.connecting : lobby.isList ? Texts.fill(Texts.invitesToPlay, name) : ""
        line: (withBull(other.game, other.bull) + "\n" + rating).trim()
        answers: !isOpen ? [] : [lobby.isList ? Texts.agree : Texts.joinParty, Texts.rejectParty]
        onAnswered: index => index === 0 ? lobby.SendAgree() : lobby.SendDeny()
      }
    }
  }
}
