pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game
import Darts.Lobby

// Who can take the selected seat while there is a server: the user, and his partners, who are asked on their own phones.
Item {
  id: panel
  required property GamePlayerSettingController controller
  readonly property int seat: controller.selectedPlayerIndex
  property bool isRemoving
  property bool isAdding
  objectName: "partnerPanel"
  anchors.fill: parent
  Component.onCompleted: forceActiveFocus()  // ends the typing of a name

  function stateOf(partner: var, index: int): string {
    if (list.showsHistory)
      return partner.day;
    if (partner.seat >= 0)
      return Texts.fill(Texts.robotSeat, partner.seat + 1);
    return index === 0 ? Texts.you : partner.isInGame ? Texts.partnerPlays : partner.isOnline ? Texts.partnerOnline : Texts.partnerOffline;
  }

  PartnerListController {
    id: list
  }
  Arena {
    anchors.fill: parent
    inHand: true
    back: "×"
    onWentBack: panel.controller.DoBackClick()
    lamp: Lamp {
      anchors.fill: parent
      color: SeatWords.colorOf(panel.seat, panel.controller.isTeams)

      LampText {
        action: false
        above: panel.controller.seats[panel.seat]?.name ?? ""
        figure: panel.seat + 1
        below: Texts.whoTakesIt
      }
    }

    ColumnLayout {
      anchors.fill: parent
      anchors.topMargin: -Theme.gap
      spacing: Theme.gap

      TabBar {
        tabs: [Texts.partners, Texts.partnerHistory]
        names: ["currentPartners", "formerPartners"]
        current: list.showsHistory ? 1 : 0
        onPicked: index => {
          panel.isRemoving = false;
          list.ShowHistory(index === 1);
        }
      }
      Item {
        id: grid
        Layout.fillWidth: true
        Layout.fillHeight: true

        Words {
          visible: list.showsHistory && list.hasHistory && list.rows.length === 0
          text: Texts.noPartnerYet
          color: Theme.quiet
        }
        Repeater {
          model: list.rows.length

          PartnerTile {
            required property int index
            objectName: "partner" + index
            x: index % 4 * (width + Theme.wire)
            y: Math.floor(index / 4) * (height + Theme.wire)
            width: (grid.width - 3 * Theme.wire) / 4
            height: (grid.height - Theme.wire) / 2
            partner: list.rows[index] ?? ({})
            detail: isEmpty ? "" : panel.stateOf(partner, index)
            isRemovable: panel.isRemoving && index > 0 && !isEmpty
            onRemoved: list.DoRemovePartner(index)
            onTapped: {
              if (isEmpty)
                panel.isAdding = true;
              else if (list.showsHistory)
                list.AskAgain(index);
              else
                panel.controller.DoJoinGame(index);
            }
          }
        }
      }
      RowLayout {
        Layout.fillHeight: false
        spacing: Theme.wire

        AppButton {
          objectName: "qr"
          Layout.fillWidth: true
          Layout.preferredWidth: 1
          text: Texts.qrCode
          onTapped: list.OpenCodes()
        }
        AppButton {
          objectName: "removePartners"
          Layout.fillWidth: true
          Layout.preferredWidth: 1
          enabled: !list.showsHistory
          kind: panel.isRemoving ? "primary" : "secondary"
          text: Texts.removePartners
          onTapped: panel.isRemoving = !panel.isRemoving
        }
      }
    }
  }
  Repeater {
    model: panel.isAdding ? 1 : 0

    AddPartner {
      partners: list
      onClosed: panel.isAdding = false
    }
  }
  Repeater {
    model: list.showsCodes ? 1 : 0

    CodePanel {
      onWentBack: list.showsCodes = false
    }
  }
}
