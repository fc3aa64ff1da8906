pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Game
import Darts.Lobby

// The seats of the game: a name to type on each, a character or a robot for the selected one, and the way to the rules.
Item {
  id: screen
  property int photoSeat  // whose photo is being taken
  objectName: "playerSlots"

  GamePlayerSettingController {
    id: slots
    aiHelper: robots
  }
  AIControllerUIHelper {
    id: robots
  }
  Arena {
    anchors.fill: parent
    inHand: true
    onWentBack: slots.DoBackClick()
    lamp: [
      GameLamp {
        objectName: "next"
        visible: !slots.showsSeatCode
        name: slots.gameName
        saysMatch: true
        rules: slots.rules
        players: slots.seats.length
        isTeams: slots.isTeams
        chasing: slots.isWaiting
        action: players === 1 ? Texts.startGame : Texts.nextStep
        onTapped: slots.OnNextClick()
      },
      Repeater {
        model: slots.showsSeatCode ? 1 : 0

        CodeLamp {
          objectName: "seatCode"
          above: Texts.fill(Texts.robotSeat, slots.selectedPlayerIndex + 1)
          code: slots.seatCodes[slots.selectedPlayerIndex] ?? ""
          chasing: true
          tappable: true
          sound: "back"
          onTapped: slots.showsSeatCode = false
        }
      }
    ]

    SeatList {
      id: list
      above: slots.hasOwnCard ? Texts.whoPlays : ""
      title: slots.hasOwnCard ? "" : Texts.whoPlays
      hint: slots.roomName ? Texts.fill(Texts.roomOf, slots.roomName) : robots.isCanAddAI || slots.isMatch || slots.isBasketball ? "" : Texts.robotsOff
      count: slots.seats.length
      isTeams: slots.isTeams
      hasHead: slots.hasOwnCard
      head: SeatCard {
        objectName: "ownCard"
        Layout.fillWidth: true
        Layout.topMargin: Theme.gap / 2
        implicitHeight: Math.max(Theme.touch, 1.3 * (Theme.heading + Theme.caption))
        seat: slots.partners[0] ?? SeatWords.nobody
        color: sitDown.down ? Theme.fieldPressed : Theme.field
        detail: Texts.takeThisSeat

        Pressable {
          id: sitDown
          onTapped: {
            forceActiveFocus();
            focus = false;
            slots.DoJoinGame(0);
          }
        }
      }
      readonly property string company: slots.isStandalone ? Texts.characters : Texts.partners
      readonly property real letters: GroupWords.sizeOf([company, Texts.addRobot], 4 / (slots.hasGameSetting ? 11 : 8) * (width - 2 * Theme.wire) - Theme.gap, Theme.body)
      buttons: [
        AppButton {
          objectName: "openRules"
          visible: slots.hasGameSetting
          Layout.fillWidth: true
          Layout.preferredWidth: 3
          size: list.letters
          text: Texts.rules
          onTapped: slots.OpenGameSetting()
        },
        AppButton {
          objectName: "partners"
          Layout.fillWidth: true
          Layout.preferredWidth: 4
          size: list.letters
          text: list.company
          onTapped: slots.isPartnerListOpen = true
        },
        RobotButton {
          visible: robots.isCanAddAI
          size: list.letters
          Layout.fillWidth: true
          Layout.preferredWidth: 4
          helper: robots
        }
      ]

      Repeater {
        id: cards
        model: list.count

        GuestSeat {
          required property int index
          objectName: "seat" + index
          y: list.topOf(index)
          width: list.cardWidth
          height: list.cardHeight
          reach: list.width
          seat: slots.seats[index] ?? SeatWords.nobody
          lit: index === slots.selectedPlayerIndex
          code: slots.showsSeatCode && !lit ? "" : slots.seatCodes[index] ?? ""  // a camera must see one seat only
          onCodeAsked: slots.DoShowBigQRCode(index)
          onPhotoAsked: {
            screen.photoSeat = index;
            road.chooser.OpenCamera();
          }
          onSelected: slots.OnPartyPlayerSelected(index)
          onNamed: name => slots.ChangeGuestName(index, name)
          onTypingEnded: slots.OnNameTyped(index)
          onWentOn: {
            const next = cards.itemAt(index + 1);
            if (next?.seat.isGuest && next.seat.isNameless && !next.seat.isRobot)
              next.takeName();
          }
        }
      }
    }
  }
  Later {
    isNeeded: slots.isPartnerListOpen && slots.isStandalone

    PartnerPanel {
      anchors.fill: parent
      controller: slots
    }
  }
  Repeater {
    model: slots.isPartnerListOpen && !slots.isStandalone ? 1 : 0

    RoomPartners {
      controller: slots
    }
  }
  PhotoRoad {
    id: road
    onChosen: photo => slots.AssignToUserInfo(screen.photoSeat, photo)
  }
  Later {
    isNeeded: robots.isPanelOpen

    RobotPanel {
      anchors.fill: parent
      helper: robots
      seatColor: SeatWords.colorOf(robots.selectedSeat, slots.isTeams)
    }
  }
}
