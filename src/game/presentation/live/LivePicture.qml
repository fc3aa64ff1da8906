import QtQuick
import Darts.Engine
import Darts.Ui
import Darts.Game.Presentation

// What a player's camera sees, with his name in the corner. A tap chooses it: the name is lit, and LiveButtons show.
Rectangle {
  id: live
  required property LiveSeat seat  // without one there is nothing
  property color player: Theme.lamp
  property bool hasName: true  // without it, this is only a second look at him
  objectName: seat && hasName ? seat.objectName : ""
  visible: seat !== null
  color: Theme.field

  PictureView {
    anchors.fill: parent
    visible: !mark.visible
    feed: live.seat
    transform: Scale {
      origin.x: live.width / 2
      origin.y: live.height / 2
      xScale: live.seat?.isMirrored ? -1 : 1
      yScale: live.seat?.isUpsideDown ? -1 : 1
    }
  }
  Column {
    id: mark
    objectName: "noSignal"
    visible: live.seat?.noSignal ?? false
    y: (tag.y - height) / 2
    width: parent.width
    spacing: Theme.gap / 2

    LineIcon {
      anchors.horizontalCenter: parent.horizontalCenter
      width: 0.38 * Math.min(live.width, live.height)
      name: "film"
      struck: true
      color: Theme.quiet
    }
    FitWords {
      visible: Math.min(live.width, live.height) > 5 * Theme.body
      x: Theme.gap / 2
      width: live.width - Theme.gap
      horizontalAlignment: Text.AlignHCenter
      text: Texts.noSignal
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
  }
  Rectangle {
    id: tag
    visible: live.hasName
    y: parent.height - height
    width: label.width + Theme.gap
    height: label.height
    color: live.seat?.isChosen ? Theme.lamp : live.seat?.isRelayed ? Theme.arena : live.player

    FitWords {
      id: label
      objectName: "name"
      x: Theme.gap / 2
      width: Math.min(whole.advanceWidth + 1, live.width - Theme.gap)
      text: live.seat?.name ?? ""
      minimumPixelSize: Math.max(1, 0.6 * font.pixelSize)
      color: live.seat?.isRelayed && !live.seat.isChosen ? Theme.players[0] : Theme.ink
      font.pixelSize: Math.max(1, Math.min(Theme.caption, 0.22 * live.width, 0.26 * live.height))
    }
    TextMetrics {
      id: whole
      font: label.font
      text: label.text
    }
  }
  Words {
    objectName: live.objectName === "liveA" ? "PlayS" : "PlayX"
    visible: text !== "" && live.hasName && !mark.visible
    anchors.right: parent.right
    text: live.seat?.pictureSize ?? ""
    style: Text.Outline
    styleColor: Theme.ink
    font.pixelSize: Math.max(1, 0.7 * label.font.pixelSize)
  }
  Pressable {
    onTapped: live.seat.tapped()
  }
}
