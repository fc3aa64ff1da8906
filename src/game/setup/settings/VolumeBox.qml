import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Game.Setup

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
    share: sound.volume / 10
    action: Texts.ok
    onTapped: box.request.DoAction(Messages.HIDE)

    LampText {
      above: box.request.title
      figure: 10 * sound.volume
      below: Texts.volume
    }
  }

  Rows {
    anchors.fill: parent

    Level {
      objectName: "volume"
      title: Texts.volume
      value: sound.volume
      onMoved: value => sound.SetVolume(value)
    }
    OnOffChoice {
      objectName: "music"
      visible: box.request.Offers(Messages.BACKGROUNDSOUND)
      title: Texts.music
      on: sound.isMusicOn
      onSwitched: on => sound.SetBackgroundSound(on)
    }
    OnOffChoice {
      objectName: "effects"
      visible: box.request.Offers(Messages.EFFECTSOUND)
      title: Texts.effects
      on: sound.areEffectsOn
      onSwitched: on => sound.SetEffectSound(on)
    }
    OnOffChoice {
      objectName: "caller"
      title: Texts.caller
      on: sound.isCallerOn
      onSwitched: on => sound.SetFenwickVoice(on)
    }
  }
  SettingTemplateVolume {
    id: sound
  }
}
