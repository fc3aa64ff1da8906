import QtQuick
import Darts.Game
import Darts.Party

ThrowOrderScreen {
  objectName: "partyOrder"
  order: handler

  PriorityDoneHandler {
    id: handler
  }
}
