import QtQuick
import Darts.Ui

// A player in a SeatList: picture, name, and a line under it.
Rectangle {
  id: card
  required property var seat  // as Seats::Shown gives it
  property string detail: seat.rules || figures
  property bool lit
  property bool showsName: true
  property bool wrapsDetail  // a long one takes two lines where the card has room for them
  property real inset  // room at its end
  readonly property string figures: Array.from(seat.figures ?? []).slice(0, height >= name.height + 3 * Theme.caption ? 2 : 1).join("\n")
  readonly property color ink: lit ? Theme.ink : Theme.lamp
  readonly property rect nameBox: Qt.rect(words.x, words.y, words.width, name.height)
  color: lit ? Theme.lamp : Theme.field

  Photo {
    id: photo
    objectName: "photo"
    width: Math.min(card.height, 0.3 * card.width)
    height: card.height
    color: "transparent"
    source: card.seat.photo
  }
  Column {
    id: words
    anchors.verticalCenter: parent.verticalCenter
    x: photo.width + Theme.gap
    width: card.width - x - Theme.gap - card.inset

    FitWords {
      id: name
      objectName: "name"
      width: parent.width
      height: 1.25 * Theme.heading
      verticalAlignment: Text.AlignVCenter
      opacity: card.showsName ? 1 : 0
      text: card.seat.name
      color: card.ink
      minimumPixelSize: 0.7 * Theme.caption
      font.pixelSize: Theme.heading
    }
    FitWords {
      readonly property bool wraps: card.wrapsDetail && text.length > 24 && card.height >= name.height + 2 * Theme.caption
      objectName: "detail"
      visible: text !== ""
      width: parent.width
      height: wraps ? undefined : text.split("\n").length * Theme.line * Theme.caption
      verticalAlignment: Text.AlignVCenter
      wrapMode: wraps ? Text.Wrap : Text.NoWrap
      maximumLineCount: 2
      fontSizeMode: wraps ? Text.FixedSize : Text.HorizontalFit
      text: card.detail
      color: card.lit ? Theme.ink : Theme.quiet
      font.pixelSize: (wraps ? 0.8 : 1) * Theme.caption
    }
  }
}
