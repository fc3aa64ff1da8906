pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Lobby

// Who is online on the game server.
LobbyScreen {
  id: screen
  readonly property var guest: lobby.invited
  chosen: lobby.rows[lobby.selected]
  ownGame: lobby.ownGame
  isLoading: lobby.isLoading
  onInvited: lobby.DoInvite()
  onWentBack: lobby.DoBack()

  OnlineLobbyController {
    id: lobby
    searchName: search.text.trim()
  }
  ColumnLayout {
    anchors.fill: parent
    anchors.topMargin: -Theme.gap
    spacing: Theme.gap / 2

    TabBar {
      perLine: 4
      between: 1.5 * Theme.gap
      tabs: [Texts.viewAll, Texts.viewRandom, Texts.viewNearby, Texts.viewRating, Texts.viewLoved, Texts.partners, Texts.team]
      names: tabs.map((_, index) => "view" + index)
      current: lobby.viewType
      onPicked: index => lobby.DoView(index)
    }
    ScrollList {
      id: list
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.leftMargin: -Theme.gap
      Layout.rightMargin: -Theme.gap
      model: lobby.rows.length

      delegate: LobbyRow {
        required property int index
        objectName: "row" + index
        width: list.width
        player: lobby.rows[index] ?? ({})
        chosen: index === lobby.selected
        onTapped: lobby.selected = index
      }

      Words {
        objectName: "nobody"
        visible: lobby.isListed && Array.from(lobby.rows).every(row => row.isSelf)
        x: Theme.gap
        y: list.contentHeight + Theme.gap
        width: list.width - 2 * x
        text: Texts.nobodyHere
        color: Theme.quiet
        wrapMode: Text.Wrap
      }
    }
    RowLayout {
      Layout.fillHeight: false
      spacing: Theme.wire

      InputField {
        id: search
        objectName: "search"
        label: Texts.searchPlayer
        maximumLength: 64
        inputMethodHints: Qt.ImhNoPredictiveText
        onAccepted: lobby.DoFind()
      }
      AppButton {
        objectName: "refresh"
        implicitWidth: Theme.touch
        implicitHeight: search.tall
        onTapped: lobby.DoRefresh()

        LineIcon {
          anchors.centerIn: parent
          name: "turn"
        }
      }
    }
  }
  Item {
    parent: screen
    anchors.fill: parent

    Repeater {
      model: screen.guest.uid ? 1 : 0

      SentInvitation {
        name: screen.guest.name ?? ""
        photo: lobby.invitedPhoto
        game: withBull(lobby.ownGame, lobby.ownBull)
        rating: screen.guest.rating ?? ""
        onAnswered: lobby.DoTakeBack()
      }
    }
  }
}
