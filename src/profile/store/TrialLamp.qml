pragma ComponentBehavior: Bound
import QtQuick
import Darts.Engine
import Darts.Ui
import Darts.Profile

// The style that is tried, in the lamp: its cover, a film, or a hit on a lamp of its own. The foot uses it.
PictureLamp {
  id: lamp
  required property StyleTrial trial
  required property VideoPlayer film
  property var style  // as presetsData has it
  property bool showsFilm
  property bool canUse
  signal used

  Item {
    id: stage
    width: parent.width
    height: foot.y

    StyleCover {
      visible: !lamp.trial.isEffect
      anchors.fill: parent
      name: lamp.style?.label ?? ""
      source: lamp.style?.cover ?? ""
    }
    Repeater {
      model: lamp.showsFilm ? 1 : 0

      VideoPicture {
        objectName: "styleFilm"
        visible: lamp.film.isPlaying
        anchors.fill: parent
        player: lamp.film
      }
    }
    Disc {
      id: face
      visible: lamp.trial.isEffect
      y: 0.1 * parent.width
      share: 0.52
      color: Theme.players[0]

      Figures {
        anchors.centerIn: parent
        size: 0.4 * face.height
        room: 0.76 * face.width
        text: "485"
        color: Theme.ink
      }
      Repeater {
        model: lamp.trial.effect

        EffectShow {
          required property EffectAnimation modelData
          width: face.width
          height: face.height
          animation: modelData
          hitText: lamp.trial.pageName
          hitNumber: lamp.trial.hitNumber
        }
      }
    }
  }
  Rectangle {
    id: foot
    objectName: "use"
    enabled: lamp.canUse
    y: Math.round(0.7 * parent.height)
    width: parent.width
    height: parent.height - y
    color: touch.down ? Theme.lampPressed : Theme.lamp

    Row {
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.1 * foot.height
      spacing: 0.75 * cost.size

      FitWords {
        objectName: "triedName"
        width: Math.min(implicitWidth, 0.5 * foot.width)
        height: cost.height
        verticalAlignment: Text.AlignVCenter
        text: lamp.style?.label ?? ""
        color: Theme.ink
        font.pixelSize: cost.size
      }
      Price {
        id: cost
        amount: lamp.style?.price ?? 0
        color: Theme.ink
        size: Math.max(1, 0.19 * foot.height)
      }
    }
    FitWords {
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.55 * foot.height - height / 2
      width: 0.56 * foot.width
      horizontalAlignment: Text.AlignHCenter
      opacity: foot.enabled ? 1 : 0.35
      text: Texts.use + "  →"
      color: Theme.ink
      font.pixelSize: Math.max(1, Math.min(Theme.heading, 0.3 * foot.height))
    }
    Pressable {
      id: touch
      sound: "submit"
      onTapped: lamp.used()
    }
  }
}
