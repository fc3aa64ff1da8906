pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game
import Darts.Party

// A light runs round the game until its players have found each other.
Arena {
  objectName: "partyConnect"
  inHand: true
  onWentBack: start.Cancel()
  lamp: GameLamp {
    name: start.gameName
    players: start.players.length
    chasing: true
  }

  GameStartHandler {
    id: start
  }
  SeatList {
    id: list
    title: start.isOverdue ? Texts.stillConnecting : Texts.gatheringPlayers
    hint: start.status
    count: start.players.length
    buttons: AppButton {
      objectName: "cancel"
      Layout.fillWidth: true
      text: Texts.cancel
      sound: "back"
      onTapped: start.Cancel()
    }

    Repeater {
      model: list.count

      SeatCard {
        required property int index
        objectName: "seat" + index
        y: list.topOf(index)
        width: list.cardWidth
        height: list.cardHeight
        seat: start.players[index]
        detail: seat.id ?? seat.rules
        wrapsDetail: true
      }
    }
  }
}
