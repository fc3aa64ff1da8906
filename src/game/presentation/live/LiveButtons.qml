import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The two buttons of the chosen live picture. They take the place of a screen's own: there they are as large as a finger,
// and cover no number.
Item {
  id: foot
  required property var seats
  readonly property LiveSeat chosen: seats.find(seat => seat?.isChosen) ?? null
  readonly property real letters: GroupWords.sizeOf([Texts.flipPicture, Texts.mirrorPicture], flip.wordRoom, Theme.body)
  visible: chosen !== null
  implicitHeight: Theme.touch

  IconButton {
    id: flip
    objectName: "upsideDown"
    width: (foot.width - Theme.wire) / 2
    kind: foot.chosen?.isUpsideDown ? "primary" : "secondary"
    icon: "upsideDown"
    word: Texts.flipPicture
    size: foot.letters
    onTapped: foot.chosen.upReverseAsked()
  }
  IconButton {
    objectName: "mirrored"
    x: foot.width - width
    width: (foot.width - Theme.wire) / 2
    kind: foot.chosen?.isMirrored ? "primary" : "secondary"
    icon: "mirror"
    word: Texts.mirrorPicture
    size: foot.letters
    onTapped: foot.chosen.leftReverseAsked()
  }
}
