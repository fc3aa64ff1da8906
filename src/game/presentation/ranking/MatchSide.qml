pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Game.Presentation

// A side of a match and the legs that it has won. Who plays alone shows his figures too.
RowLayout {
  id: side
  property var players: []
  property int legs
  property color color
  property real tall: 2 * Theme.figure
  Layout.fillHeight: false
  spacing: Theme.gap

  ColumnLayout {
    spacing: Theme.wire

    Repeater {
      model: side.players

      ProfileCard {
        id: card
        required property var modelData
        isResult: true
        hasFigures: side.players.length === 1
        photoSize: side.tall / Math.max(1, side.players.length)
        color: side.color
        nickName: modelData.name
        photo: modelData.photo ?? ""
        uid: modelData.uid ?? 0
        country: modelData.country ?? ""
        rating: modelData.rating ?? 0
        ppd: modelData.ppd ?? 0
        mpr: modelData.mpr ?? 0

        GoldFX {
          size: 0.8 * Theme.figure
          coins: card.modelData.coins ?? 0
        }
      }
    }
  }
  Figures {
    objectName: "legsWon"
    size: 0.86 * side.tall
    text: side.legs
    color: side.color
  }
}
