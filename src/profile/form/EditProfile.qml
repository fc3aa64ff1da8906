import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Game
import Darts.Account
import Darts.Profile

// The user's own account, to be changed. The lamp holds its photo, and its foot saves.
Item {
  objectName: "editProfile"

  PlayerProfileEditController2 {
    id: values
  }
  Arena {
    anchors.fill: parent
    inHand: true
    onWentBack: values.DoBack()
    lamp: FormLamp {
      name: values.nickName
      photo: values.photo
      noPhoto: values.isPhotoAwaited ? Texts.photoOnItsWay : Texts.accountPhoto + " *"
      action: Texts.save
      actionName: "save"
      canSend: values.canSave
      chasing: values.isAwaitingAnswer
      onPhotoAsked: road.chooser.Ask()
      onSent: values.DoEdit()
    }

    AccountFields {
      anchors.fill: parent
      form: values
      countryName: picker.chosenName
      onCountryAsked: picker.visible = true

      FitWords {
        objectName: "required"
        Layout.fillWidth: true
        text: Texts.starIsRequired
        color: Theme.quiet
        font.pixelSize: Theme.caption
      }
      ButtonRow {
        Layout.fillWidth: true
        texts: [Texts.terms, Texts.privacy, Texts.signOut]
        names: ["toTerms", "toPrivacy", "signOut"]
        onTapped: index => index < 2 ? terms.open(index) : values.DoLogout()
      }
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
  Terms {
    id: terms
    visible: false
    anchors.fill: parent
    isOverlay: true
    onClosed: visible = false
  }
}
