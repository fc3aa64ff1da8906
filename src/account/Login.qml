import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game
import Darts.Account

// The lamp signs in. It is dark, and says what it waits for, while there is no link or no answer yet.
Item {
  id: screen
  readonly property string waitsFor: !login.isAppVersionOK ? Texts.newVersion : !login.isConnected ? Texts.connecting : login.isAwaitingAnswer ? Texts.signingIn : ""
  objectName: "login"

  LoginController2 {
    id: login
    hasCursor: address.lit || password.lit || lost.asks
  }
  TestAccountLogin {
    id: tester
  }
  AppleSignInMGR {
    id: appleUser
  }
  AppleAuthMGR {
    id: appleAuthUser
  }
  FacebookVyd {
    id: facebookUser
  }
  WeChatMGR {
    id: weChatUser
  }
  Arena {
    anchors.fill: parent
    inHand: true
    onWentBack: login.DoBack()
    lamp: [
      Lamp {
        objectName: "signIn"
        anchors.fill: parent
        visible: login.isConnected && !login.isAwaitingAnswer || !login.isAppVersionOK
        enabled: login.isAppVersionOK
        on: enabled
        tappable: true
        onTapped: login.DoLogin()

        LampText {
          action: false
          ink: enabled ? Theme.ink : Theme.lamp
          word: screen.waitsFor || Texts.signIn
        }
      },
      Lamp {
        objectName: login.isConnected ? "signingIn" : "connecting"
        anchors.fill: parent
        visible: screen.waitsFor !== "" && login.isAppVersionOK
        on: false
        chasing: true

        LampText {
          action: false
          ink: Theme.lamp
          word: screen.waitsFor
        }
      },
      // In the corner that the lamp leaves free.
      PressArea {
        objectName: "testAccount"
        visible: tester.isOffered
        anchors.right: parent.right
        width: Theme.touch
        height: Theme.touch
        onClicked: tester.DoLogin()
      }
    ]

    Rows {
      anchors.fill: parent
      enabled: login.isAppVersionOK

      ColumnLayout {
        spacing: Theme.wire

        InputField {
          id: address
          objectName: "account"
          label: Texts.email
          text: login.account
          inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
          onEdited: text => login.account = text
          onAccepted: password.takeCursor()
        }
        InputField {
          id: password
          objectName: "password"
          label: Texts.password
          secret: true
          text: login.password
          onEdited: text => login.password = text
          onAccepted: login.DoLogin()
        }
        AppButton {
          objectName: "lostPassword"
          Layout.fillWidth: true
          kind: "plain"
          text: Texts.lostPassword
          onTapped: lost.open(login.account)
        }
      }
      ButtonRow {
        readonly property var all: [["apple", "Apple", appleUser], ["apple", "Apple", appleAuthUser], ["facebook", "Facebook", facebookUser], ["wechat", "WeChat", weChatUser]]
        readonly property var offered: Array.from(all).filter(identity => identity[2].isOffered)
        visible: offered.length > 0
        enabled: !login.isAwaitingAnswer
        Layout.fillWidth: true
        texts: offered.map(identity => identity[1])
        names: offered.map(identity => identity[0])
        onTapped: index => offered[index][2].DoLogin()
      }
      ButtonRow {
        visible: login.retailerName !== ""
        enabled: !login.isAwaitingAnswer
        Layout.fillWidth: true
        texts: [login.retailerName, Texts.fill(Texts.joinRetailer, login.retailerName)]
        names: ["retailer", "retailerRegister"]
        onTapped: index => index ? login.DoRegister_Brantmoor() : login.DoLogin_Brantmoor()
      }
      ButtonRow {
        Layout.fillWidth: true
        texts: [Texts.newAccount, Texts.asGuest]
        names: ["newAccount", "asGuest"]
        sound: "submit"
        onTapped: index => index ? login.DoLogin_Guest() : login.ToRegister()
      }
      ListRow {
        objectName: "servers"
        title: Texts.server
        note: login.serverName || Texts.noConnection
        onTapped: login.DoShowServerSelector()
      }
      ButtonRow {
        Layout.fillWidth: true
        kind: "plain"
        texts: [Texts.terms, Texts.privacy]
        names: ["toTerms", "toPrivacy"]
        onTapped: index => terms.open(index)
      }
    }
  }
  LostPassword {
    id: lost
    anchors.fill: parent
  }
  Consent {
    visible: login.isConsentAsked && !terms.visible
    anchors.fill: parent
    isBusy: login.isAwaitingAnswer
    onRead: document => terms.open(document)
  }
  Terms {
    id: terms
    visible: false
    anchors.fill: parent
    isOverlay: true
    onClosed: visible = false
  }
}
