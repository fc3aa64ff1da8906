pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game
import Darts.Lobby

// The characters that can take the selected seat without a server. One who sits elsewhere changes seats with whoever is there.
Arena {
  id: panel
  required property GamePlayerSettingController controller
  readonly property int seat: controller.selectedPlayerIndex
  objectName: "partnerPanel"
  visible: controller.isPartnerListOpen && controller.isStandalone
  inHand: true
  back: "×"
  onWentBack: controller.DoBackClick()
  lamp: Lamp {
    anchors.fill: parent
    color: SeatWords.colorOf(panel.seat, panel.controller.isTeams)
    action: Texts.ok
    onTapped: panel.controller.DoBackClick()

    PlayerFace {
      seat: panel.controller.seats[panel.seat]
      below: Texts.fill(Texts.robotSeat, panel.seat + 1)
    }
  }

  GridLayout {
    readonly property int count: panel.controller.partners.length
    anchors.centerIn: parent
    width: parent.width * Math.min(1, (count + 0.5) / columns)
    height: count > columns ? parent.height : parent.height * 0.55
    columns: Theme.columnWidth > 1100 * Theme.unit ? 4 : 3
    columnSpacing: Theme.gap / 2
    rowSpacing: Theme.gap / 2

    Repeater {
      model: panel.controller.isStandalone ? panel.controller.partners.length : 0

      Tile {
        id: tile
        required property int index
        readonly property var partner: panel.controller.partners[index] ?? SeatWords.nobody
        objectName: "partner" + index
        Layout.fillWidth: true
        Layout.fillHeight: true
        name: partner.name
        chosen: partner.place === panel.seat
        onTapped: panel.controller.DoJoinGame(index)

        Photo {
          anchors.fill: parent
          color: "transparent"
          source: tile.partner.photo
        }
      }
    }
  }
}
