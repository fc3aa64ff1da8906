import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Account

// Covers a screen with the sign-in of one slot of the party path, or in its place with the form for a new account.
Item {
  id: panel
  property bool isRegistering
  signal signedIn

  function open(slot: int) {
    login.LoginInit(slot);
    account.takeCursor();
  }
  function showRegistration() {
    isRegistering = true;
    if (!form.item)
      form.setSource("ProfileForm.qml", {
          "isEditProfile": false
        });
  }
  function showLogin(address: string) {
    dropForm();
    login.accountName = address;
    login.password = "";
    password.takeCursor();
  }
  function dropForm() {
    isRegistering = false;
    form.setSource("");
  }

  objectName: "partySignIn"
  visible: login.isOpen
  onVisibleChanged: dropForm()

  PlayerLoginHandler {
    id: login
    onSignedIn: panel.signedIn()
  }
  Arena {
    visible: !panel.isRegistering
    anchors.fill: parent
    inHand: true
    onWentBack: login.Close()
    lamp: Lamp {
      objectName: login.isBusy ? "signingIn" : "signIn"
      anchors.fill: parent
      on: !login.isBusy
      chasing: login.isBusy
      tappable: on
      onTapped: login.Verify()

      LampText {
        action: false
        ink: login.isBusy ? Theme.lamp : Theme.ink
        word: login.isBusy ? Texts.signingIn : Texts.signIn
        below: login.isRetailerShown ? login.retailerName : ""
      }
    }

    ColumnLayout {
      anchors.verticalCenter: parent.verticalCenter
      width: parent.width
      spacing: Theme.space

      ColumnLayout {
        visible: !login.isRetailerShown
        spacing: Theme.wire

        InputField {
          id: account
          objectName: "account"
          label: Texts.email
          text: login.accountName
          inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
          onEdited: text => login.accountName = text
          onAccepted: password.takeCursor()
        }
        InputField {
          id: password
          objectName: "password"
          label: Texts.password
          secret: true
          text: login.password
          onEdited: text => login.password = text
          onAccepted: login.Verify()
        }
        Words {
          objectName: "note"
          Layout.fillWidth: true
          Layout.topMargin: Theme.gap
          text: login.saveAutoLoginData ? Texts.staysSignedIn : Texts.signedInForNow
          color: Theme.quiet
          font.pixelSize: Theme.caption
          wrapMode: Text.Wrap
          elide: Text.ElideNone  // the layout may lack a hair of its height
        }
      }
      ButtonRow {
        Layout.fillWidth: true
        enabled: !login.isBusy
        texts: login.isRetailerShown ? [Texts.fill(Texts.joinRetailer, login.retailerName), Texts.email] : login.retailerName ? [Texts.registerNow, login.retailerName] : [Texts.registerNow]
        names: [login.isRetailerShown ? "retailerRegister" : "register", "switchPanel"]
        onTapped: index => index ? login.SwitchLoginPanel() : login.isRetailerShown ? login.JoinRetailer() : panel.showRegistration()
      }
    }
  }
  // It keeps what was typed while the sign-in is shown.
  Loader {
    id: form
    visible: panel.isRegistering
    anchors.fill: parent
  }
  Connections {
    target: form.item

    function onClosed() {
      panel.isRegistering = false;
    }
    function onRegistered(address: string) {
      panel.showLogin(address);
    }
  }
}
