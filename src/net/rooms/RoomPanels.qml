pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Net

// What a room lays over every screen: its invitation, the lock of a partner's phone, and the waits of an online game.
Item {
  id: panels
  required property JoinRoomController guest
  required property GameRelay relay

  // Made when it comes, so that the board's keys are its own.
  Repeater {
    model: panels.guest.isInvitationShown ? 1 : 0

    DialogBox {
      objectName: "invitation"
      title: Texts.fill(Texts.invitesYou, panels.guest.inviterName)
      text: panels.guest.game + (panels.guest.bull ? " · " + Texts.bull + " " + panels.guest.bull : "")
      answers: [Texts.playWithBoard, Texts.notNow]
      names: ["accept", "refuse"]
      onAnswered: index => panels.guest.DoResponseJoin(index === 0)

      RowLayout {
        spacing: Theme.gap

        Photo {
          objectName: "inviterPhoto"
          Layout.preferredWidth: Theme.touch
          Layout.preferredHeight: Theme.touch
          name: panels.guest.inviterName
          source: panels.guest.inviterPhoto
          color: Theme.ink
          ink: Theme.lamp
        }
        Words {
          Layout.fillWidth: true
          text: Texts.fill(Texts.ratingOf, panels.guest.inviterRating.toFixed(2))
          color: Theme.ink
        }
        ScreenKeys {
          onBack: panels.guest.DoResponseJoin(false)
          onOk: panels.guest.DoResponseJoin(true)
        }
      }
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
  DialogBox {
    objectName: panels.relay.isCutOff ? "cutOff" : "waitingForPlayers"
    visible: panels.relay.isCutOff || panels.relay.missing !== ""
    title: panels.relay.isCutOff ? Texts.gameInterrupted : Texts.fill(Texts.waitingFor, panels.relay.missing)
    text: panels.relay.isCutOff ? Texts.noDartsCount : Texts.oneMoment
    answers: [Texts.leaveOnlineGame]
    names: ["leaveGame"]
    onAnswered: panels.relay.LeaveGame()
  }
}
