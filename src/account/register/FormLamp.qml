import QtQuick
import Darts.Ui

// The lamp of an account's form: it holds name and photo, and its foot sends the form.
Item {
  id: lamp
  property alias photo: portrait.source
  property alias action: light.action
  property alias actionName: foot.objectName
  property alias canSend: light.enabled
  property alias chasing: light.chasing
  property string name
  property string noPhoto: Texts.accountPhoto + " *"
  signal photoAsked
  signal sent
  anchors.fill: parent

  Lamp {
    id: light
    anchors.fill: parent
    tappable: false

    FitWords {
      objectName: "PlayerNickName"
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.05 * parent.height
      width: 0.42 * parent.width
      horizontalAlignment: Text.AlignHCenter
      text: lamp.name.trim() || Texts.nickname
      color: Theme.ink
      opacity: lamp.name.trim() ? 1 : 0.35
      font.pixelSize: Math.max(1, 0.06 * parent.height)
    }
    LampText {
      visible: !portrait.hasPicture
      figure: "+"
      below: lamp.noPhoto
    }
    Photo {
      id: portrait
      visible: hasPicture
      x: (parent.width - width) / 2
      y: 0.14 * parent.height
      width: 0.54 * parent.width
    }
  }
  Item {
    objectName: "photo"
    x: (light.width - width) / 2
    y: light.height / 2 - light.rim.hub
    width: 1.5 * light.rim.hub
    height: 1.48 * light.rim.hub

    Pressable {
      onTapped: lamp.photoAsked()
    }
  }
  Item {
    id: foot
    enabled: light.enabled
    x: (light.width - width) / 2
    y: light.height / 2 + 0.48 * light.rim.hub
    width: 1.7 * light.rim.hub
    height: 0.52 * light.rim.hub

    Pressable {
      sound: "submit"
      onTapped: lamp.sent()
    }
  }
}
