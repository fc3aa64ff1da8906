import QtQuick
import Darts.Ui
import Darts.Game.Setup

// A player in the throwing order. His card follows the finger, and glides to whatever place he is given.
DragImage {
  id: holder
  required property var seat  // as Seats::Shown gives it
  required property SeatList places
  property real glidingPlace: seat.place
  property real carried: shift.y
  // Between two places the card is between their tops; bound like this, turning the phone makes nothing glide.
  readonly property real glidingTop: places.topOf(Math.floor(glidingPlace)) + glidingPlace % 1 * (places.topOf(Math.ceil(glidingPlace)) - places.topOf(Math.floor(glidingPlace)))

  component Glide: NumberAnimation {
    duration: Theme.change
    easing.type: Easing.OutCubic
  }

  objectName: "place" + seat.place
  place: seat.place
  lock_X: true
  y: places.topOf(seat.place)
  z: isDraging ? 2 : carried !== 0 ? 1 : 0
  width: places.width
  height: places.cardHeight

  Behavior on glidingPlace {
    Glide {
    }
  }
  Behavior on carried {
    enabled: !holder.isDraging
    Glide {
    }
  }
  SeatCard {
    y: holder.glidingTop - holder.y + holder.carried
    width: holder.places.cardWidth
    height: holder.height
    seat: holder.seat
    lit: holder.isDraging
    color: lit ? Theme.lamp : holder.isTrigering ? Theme.fieldPressed : Theme.field
    inset: grip.width + Theme.gap

    Column {
      id: grip
      visible: holder.canDrag
      anchors.right: parent.right
      anchors.rightMargin: Theme.gap
      anchors.verticalCenter: parent.verticalCenter
      width: Theme.body
      spacing: 2 * Theme.wire

      Repeater {
        model: 3

        Rectangle {
          width: Theme.body
          height: Theme.wire
          color: Theme.quiet
        }
      }
    }
  }
}
