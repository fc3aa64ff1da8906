import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Game

// The look of MessageBox::ShowVolume. Its switches work by themselves, so it stays open and its only answer is HIDE.
Arena {
  id: box
  required property MessageRequest request
  objectName: "volumeBox"
  anchors.fill: parent
  inHand: true
  onWentBack: request.DoAction(Messages.HIDE)

  lamp: Lamp {
    objectName: "HIDE"
    anchors.fill: parent
    share: rows.volume / 10
    action: Texts.ok
    onTapped: box.request.DoAction(Messages.HIDE)

    LampText {
      above: box.request.title
      figure: 10 * rows.volume
      below: Texts.volume
    }
  }

  SoundRows {
    id: rows
    anchors.fill: parent
    hasMusic: box.request.Offers(Messages.BACKGROUNDSOUND)
    hasEffects: box.request.Offers(Messages.EFFECTSOUND)
  }
}
