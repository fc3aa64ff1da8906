import QtQuick
import Darts.Ui

// The lamp of an account's form: it holds the photo, and its foot sends the form.
Item {
  id: lamp
  property alias photo: portrait.source
  property alias action: light.action
  property alias actionName: foot.objectName
  property alias canSend: light.enabled
  property alias chasing: light.chasing
  property string noPhoto: Texts.accountPhoto + " *"
  signal photoAsked
  signal sent
  anchors.fill: parent

  Lamp {
    id: light
    anchors.fill: parent
    tappable: false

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
