import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// A player who is not throwing, with his live picture beside his score, or above it.
Item {
  id: card
  required property LiveSeat seat
  property string score
  property string detail
  property color player
  property bool upright
  property real pictureWidth  // at most, beside the score
  readonly property real room: upright ? width : width - pictureWidth - Theme.gap
  readonly property real lineHeight: Math.min(pictureWidth, height - Theme.gap / 2)  // of picture and score, side by side
  readonly property real detailHeight: words.visible ? 1.5 * Theme.caption : 0

  LivePicture {
    y: card.upright ? 0 : (card.height - height) / 2
    width: card.upright ? card.width : card.pictureWidth
    height: card.upright ? card.height - figure.size - Theme.gap / 2 : card.lineHeight
    seat: card.seat
    player: card.player
  }
  Figures {
    id: figure
    objectName: "liveScore"
    x: card.upright ? 0 : card.width - width
    y: card.upright ? card.height - height : (card.height - height - card.detailHeight) / 2
    size: card.upright ? Math.min(0.38 * card.height, 0.5 * card.width) : Math.min(0.9 * card.lineHeight - card.detailHeight, 0.58 * card.room)
    room: card.room
    text: card.score
    color: card.player
  }
  FitWords {
    id: words
    visible: !card.upright && card.lineHeight > 4 * Theme.caption
    x: card.width - width
    y: figure.y + figure.height + card.detailHeight - height
    width: card.room
    horizontalAlignment: Text.AlignRight
    text: card.detail
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }
}
