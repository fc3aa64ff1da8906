import QtQuick
import Darts.Ui
import Darts.Party
import Darts.Lobby

// Stays until the game service has taken this phone's player into its lobby.
ConnectingScreen {
  objectName: "onlineConnect"
  gameName: link.gameName
  players: link.players
  playerCount: 2
  heading: link.isOverdue ? Texts.stillConnecting : Texts.connecting
  hint: link.status || (link.isOverdue ? Texts.checkInternet : "")
  onWentBack: link.Cancel()

  OnlineConnectHandler {
    id: link
  }
}
