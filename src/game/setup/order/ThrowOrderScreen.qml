pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Game.Setup

// The lamp is the coin, and shows who throws first, unless all throw at once. With `canSwap`, dragging a player onto another
// one swaps the two.
Arena {
  id: page
  required property ThrowOrderBase order
  property bool canSwap
  readonly property bool hasCoin: order.gameOfAll === ""
  signal swapped(int source, int target)
  inHand: true
  onWentBack: page.order.DoBack()
  lamp: [
    Coin {
      id: coin
      visible: page.hasCoin
      players: page.order.players
      isTeams: page.order.isTeams
      isTossing: page.order.isTossing
      isOpen: page.order.isOnline
      action: page.order.isOnline ? "" : Texts.startGame
      onTapped: page.order.StartGame()
    },
    Repeater {
      model: page.hasCoin ? 0 : 1

      GameLamp {
        name: page.order.gameOfAll
        players: list.count
        chasing: true
      }
    }
  ]

  Connections {
    target: page.order
    function onTossed(firstSeat, isTail, milliseconds) {
      coin.toss(firstSeat, isTail, milliseconds);
    }
  }
  TitleTextControler {
    id: heading
    saysMatch: true
  }
  SeatList {
    id: list
    title: page.hasCoin ? Texts.throwOrder : Texts.whoPlays
    above: page.order.isOnline ? "" : heading.title
    hint: page.canSwap ? Texts.dragToSwap : !page.hasCoin ? Texts.oneMoment : page.order.isOnline ? Texts.coinDecides : ""
    count: page.order.players.length
    colors: Array.from(page.order.players).sort((one, other) => one.place - other.place).map(seat => Theme.players[seat.color])
    isTeams: page.order.isTeams
    buttons: AppButton {
      objectName: "toss"
      visible: !page.order.isOnline
      Layout.fillWidth: true
      enabled: !page.order.isOnline && !page.order.isTossing
      text: Texts.tossCoin
      sound: ""
      onTapped: page.order.OrderGamePlayer()
    }

    Repeater {
      model: list.count

      OrderCard {
        required property int index
        seat: page.order.players[index] ?? SeatWords.nobody
        places: list
        canDrag: page.canSwap && !page.order.isTossing
        onDraggedToObjectByIndex: (source, target) => page.swapped(source, target)
      }
    }
  }
}
