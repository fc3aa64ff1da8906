import QtQuick
import Darts.Engine
import Darts.Ui
import Darts.Account

// A new account. The lamp holds its photo, and its foot makes it once the address is proved.
Item {
  objectName: "register"

  RegisteredController {
    id: sender
  }
  RegisterController2 {
    id: values
  }
  ThirdPartyLoginLoad {
    id: codes
    form: values
  }
  Album {
    id: album
    onPicked: picture => values.OnPhotoData(picture)
  }
  Arena {
    anchors.fill: parent
    inHand: true
    onWentBack: values.DoBack()
    lamp: [
      Lamp {
        id: light
        anchors.fill: parent
        enabled: codes.canConfirm && !sender.isAwaitingAnswer
        chasing: sender.isAwaitingAnswer || codes.isSending
        action: Texts.createAccount
        tappable: false

        LampText {
          visible: !portrait.hasPicture
          figure: "+"
          below: Texts.accountPhoto + " *"
        }
        Photo {
          id: portrait
          visible: hasPicture
          x: (parent.width - width) / 2
          y: 0.14 * parent.height
          width: 0.54 * parent.width
          source: values.photo
        }
      },
      Item {
        objectName: "photo"
        x: (light.width - width) / 2
        y: light.height / 2 - light.rim.hub
        width: 1.5 * light.rim.hub
        height: 1.48 * light.rim.hub

        Pressable {
          onTapped: album.Open()
        }
      },
      Item {
        objectName: "create"
        enabled: light.enabled
        x: (light.width - width) / 2
        y: light.height / 2 + 0.48 * light.rim.hub
        width: 1.7 * light.rim.hub
        height: 0.52 * light.rim.hub

        Pressable {
          sound: "submit"
          onTapped: values.DoRegistered()
        }
      }
    ]

    AccountFields {
      anchors.fill: parent
      form: values
      proof: codes
      countryName: picker.chosenName
      onCountryAsked: picker.visible = true
    }
  }
  Item {
    visible: album.isOpen
    anchors.fill: parent

    PressShield {
    }
    BackKey {
      onPressed: album.Close()
    }
  }
  CountryPicker {
    id: picker
    anchors.fill: parent
    chosen: values.country
    onPicked: country => values.country = country
  }
  DialogBox {
    objectName: "codePage"
    visible: codes.isCodeAsked
    title: codes.isBySms ? Texts.codeBySms : Texts.codeByMail
    text: Texts.get(codes.codeMessage)
    answers: [Texts.cancel]
    names: ["closeCode"]
    sounds: ["back"]
    onAnswered: codes.DoQuit()
    onVisibleChanged: {
      code.text = "";
      if (visible)
        code.takeCursor();
    }

    BackKey {
      onPressed: codes.DoQuit()
    }
    InputField {
      id: code
      objectName: "code"
      inMessage: true
      inputMethodHints: Qt.ImhDigitsOnly
      onEdited: text => codes.EnterCode(text.trim())
    }
  }
}
