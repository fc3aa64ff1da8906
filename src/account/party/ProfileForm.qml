import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Account

// A party player's profile. As a scene it edits the main user's; in the sign-in's place it makes a new account.
Item {
  id: screen
  property bool isEditProfile: true
  signal closed
  signal registered(string address)
  objectName: "profileForm"

  RegisterProcess {
    id: registration
    onRegistered: address => screen.registered(address)
  }
  RegisterHandler {
    id: values
    isLoadingPlayerData: screen.isEditProfile
    process: registration
    onClosed: screen.closed()
  }
  Arena {
    anchors.fill: parent
    inHand: true
    onWentBack: values.DoBack()
    lamp: FormLamp {
      name: values.nickName
      photo: values.photo
      action: screen.isEditProfile ? Texts.save : Texts.createAccount
      actionName: screen.isEditProfile ? "save" : "create"
      canSend: !chasing
      chasing: registration.isBusy || values.isSaving
      onPhotoAsked: road.chooser.Ask()
      onSent: screen.isEditProfile ? values.ProfileChanged() : values.Regsiter()
    }

    AccountFields {
      anchors.fill: parent
      form: values
      isProfile: true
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
}
