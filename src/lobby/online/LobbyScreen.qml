import QtQuick
import Darts.Ui

// Any lobby. The lamp holds the player who is chosen, and invites him to one's own game.
Arena {
  id: screen
  property var chosen  // as LobbyRow reads him; undefined for nobody
  property string ownGame
  property bool isLoading
  signal invited
  objectName: "lobby"
  inHand: true
  lampShare: 0.36
  lamp: Lamp {
    objectName: "invite"
    anchors.fill: parent
    chasing: screen.isLoading
    action: screen.chosen ? Texts.invite : ""
    onTapped: screen.invited()

    LampText {
      action: Boolean(screen.chosen)
      above: figure ? screen.chosen?.name ?? "" : ""
      figure: screen.chosen?.rating ?? ""
      word: figure ? "" : screen.chosen?.name ?? screen.ownGame
      below: screen.chosen ? screen.ownGame : Texts.chooseOpponent
    }
  }
}
