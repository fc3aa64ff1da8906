import QtQuick
import Darts.Ui
import Darts.Game

// Volume, music, effects and the caller: a page of the settings, and the column of the volume box.
Rows {
  readonly property int volume: sound.volume
  property alias hasMusic: music.visible
  property alias hasEffects: effects.visible

  Level {
    objectName: "volume"
    title: Texts.volume
    value: sound.volume
    onMoved: value => sound.SetVolume(value)
  }
  OnOffChoice {
    id: music
    objectName: "music"
    title: Texts.music
    on: sound.isMusicOn
    onSwitched: on => sound.SetBackgroundSound(on)
  }
  OnOffChoice {
    id: effects
    objectName: "effects"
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
  SettingTemplateVolume {
    id: sound
  }
}
