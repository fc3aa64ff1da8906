pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The lamp is the coin, and shows who throws first. Dragging a player onto another one swaps the two.
Arena {
  objectName: "throwOrder"
  inHand: true
  onWentBack: order.DoBack()
  lamp: Coin {
    id: coin
    players: order.players
    isTeams: order.isTeams
    isTossing: order.isTossing
    action: order.isOnline ? "" : Texts.startGame
    onTapped: order.StartGame()
  }

  ThrowOrderController {
    id: order
    onTossed: (firstSeat, isTail, milliseconds) => coin.toss(firstSeat, isTail, milliseconds)
  }
  SeatList {
    id: list
    title: Texts.throwOrder
    hint: order.isOnline ? "" : Texts.dragToSwap
    count: order.players.length
    isTeams: order.isTeams
    buttons: AppButton {
      objectName: "toss"
      Layout.fillWidth: true
      enabled: !order.isOnline && !order.isTossing
      text: Texts.tossCoin
      sound: ""
      onTapped: order.OrderGamePlayer()
    }

    Repeater {
      model: list.count

      OrderCard {
        required property int index
        seat: order.players[index]
        places: list
        canDrag: !order.isOnline && !order.isTossing
        onDraggedToObjectByIndex: (source, target) => order.SwitchGamePlayer(source, target)
      }
    }
  }
}
