pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Net

// What a room lays over every screen: its invitation, the lock of a partner's phone, and the waits of an online game.
Item {
  id: panels
  required property JoinRoomController guest
  required property GameRelay relay

  Repeater {
    model: panels.guest.isInvitationShown ? 1 : 0

    InvitationBox {
      title: Texts.fill(Texts.invitesYou, name)
      text: withBull(panels.guest.game, panels.guest.bull)
      name: panels.guest.inviterName
      photo: panels.guest.inviterPhoto
      line: Texts.fill(Texts.ratingOf, panels.guest.inviterRating.toFixed(2))
      answers: [Texts.playWithBoard, Texts.notNow]
      onAnswered: index => panels.guest.DoResponseJoin(index === 0)
    }
  }
  Repeater {
    model: panels.guest.isLocked ? 1 : 0

    DialogBox {
      objectName: "joinLock"
      title: Texts.youAreIn
      text: panels.guest.mustStay ? Texts.stayUntilOver : Texts.playsOnPartners
      answers: panels.guest.mustStay ? [] : [Texts.leaveRoom]
      names: ["exitRoom"]
      onAnswered: panels.guest.DoExitCurPartnerRoom()

      ScreenKeys {
      }
    }
  }
  Repeater {
    model: panels.relay.isCutOff || panels.relay.missing ? 1 : 0

    DialogBox {
      objectName: panels.relay.isCutOff ? "cutOff" : "waitingForPlayers"
      title: panels.relay.isCutOff ? Texts.gameInterrupted : Texts.fill(Texts.waitingFor, panels.relay.missing)
      text: panels.relay.isCutOff ? Texts.noDartsCount : Texts.oneMoment
      answers: [Texts.leaveOnlineGame]
      names: ["leaveGame"]
      onAnswered: panels.relay.LeaveGame()
    }
  }
}
