import QtQuick
import Darts.Ui
import Darts.Shell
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
  Arena {
    anchors.fill: parent
    inHand: true
    onWentBack: values.DoBack()
    lamp: FormLamp {
      name: values.nickName
      photo: values.photo
      action: Texts.createAccount
      actionName: "create"
      canSend: codes.canConfirm && !sender.isAwaitingAnswer
      chasing: sender.isAwaitingAnswer || codes.isAwaitingAnswer
      onPhotoAsked: road.chooser.Ask()
      onSent: values.DoRegistered()
    }

    AccountFields {
      anchors.fill: parent
      form: values
      proof: codes
      countryName: picker.chosenName
      onCountryAsked: picker.visible = true
    }
  }
  PhotoRoad {
    id: road
    onChosen: photo => values.OnPhotoData(photo)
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

    ScreenKeys {
      onBack: codes.DoQuit()
    }
    InputField {
      id: code
      objectName: "code"
      inMessage: true
      inputMethodHints: Qt.ImhDigitsOnly
      onEditing: text = text.replace(/\D/g, "")
      onEdited: text => codes.EnterCode(text)
    }
  }
}
