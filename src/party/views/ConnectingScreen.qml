pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// A light runs round a party game while this phone's players connect. Cancel is the way back.
Arena {
  id: screen
  property string gameName
  property var players: []  // as PartySeats::Shown gives them
  property int playerCount: players.length
  property alias heading: list.title
  property alias hint: list.hint
  inHand: true
  lamp: GameLamp {
    name: screen.gameName
    players: screen.playerCount
    chasing: true
  }

  SeatList {
    id: list
    count: screen.players.length
    buttons: AppButton {
      objectName: "cancel"
      Layout.fillWidth: true
      text: Texts.cancel
      sound: "back"
      onTapped: screen.wentBack()
    }

    Repeater {
      model: list.count

      SeatCard {
        required property int index
        objectName: "seat" + index
        y: list.topOf(index)
        width: list.cardWidth
        height: list.cardHeight
        seat: screen.players[index] ?? SeatWords.nobody
        detail: seat.id ?? seat.rules
        wrapsDetail: true
      }
    }
  }
}
