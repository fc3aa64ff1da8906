import QtQuick
import Darts.Ui
import Darts.Party

// Stays until the players of a party game have found each other.
ConnectingScreen {
  objectName: "partyConnect"
  gameName: start.gameName
  players: start.players
  heading: start.isOverdue ? Texts.stillConnecting : Texts.gatheringPlayers
  hint: start.status
  onWentBack: start.Cancel()

  GameStartHandler {
    id: start
  }
}
