import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The two buttons of the chosen live picture. They take the place of a screen's own: there they are as large as a finger,
// and cover no number.
Item {
  id: foot
  required property var seats
  readonly property LiveSeat chosen: seats.find(seat => seat?.isChosen) ?? null
  visible: chosen !== null
  implicitHeight: Theme.touch

  IconButton {
    objectName: "upsideDown"
    width: (foot.width - Theme.wire) / 2
    kind: foot.chosen?.isUpsideDown ? "primary" : "secondary"
    icon: "upsideDown"
    word: Texts.flipPicture
    onTapped: foot.chosen.upReverseAsked()
  }
  IconButton {
    objectName: "mirrored"
    x: foot.width - width
    width: (foot.width - Theme.wire) / 2
    kind: foot.chosen?.isMirrored ? "primary" : "secondary"
    icon: "mirror"
    word: Texts.mirrorPicture
    onTapped: foot.chosen.leftReverseAsked()
  }
}
