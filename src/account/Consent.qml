import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Account

// The two documents, each to be read and accepted; the lamp sends the answer.
Arena {
  id: panel
  property bool isBusy
  signal read(int document)  // 0: the terms; 1: the privacy notice
  objectName: "consent"
  inHand: true
  back: "×"
  onWentBack: consent.Leave()
  lamp: Lamp {
    objectName: "agree"
    anchors.fill: parent
    tappable: !panel.isBusy
    on: !panel.isBusy
    chasing: panel.isBusy
    onTapped: consent.Check_Vyd()

    LampText {
      objectName: panel.isBusy ? "signingIn" : ""
      action: false
      ink: panel.isBusy ? Theme.lamp : Theme.ink
      word: panel.isBusy ? Texts.signingIn : Texts.agree
    }
  }

  AgreementController {
    id: consent
  }
  ColumnLayout {
    anchors.verticalCenter: parent.verticalCenter
    width: parent.width
    spacing: Theme.gap

    FitWords {
      Layout.fillWidth: true
      text: Texts.termsAndPrivacy
      font.pixelSize: Theme.heading
    }
    Words {
      Layout.fillWidth: true
      Layout.bottomMargin: Theme.gap
      text: Texts.consentText
      color: Theme.quiet
      font.pixelSize: Theme.caption
      wrapMode: Text.Wrap
      elide: Text.ElideNone  // the layout may lack a hair of its height
    }
    ConsentRow {
      name: "Terms"
      text: Texts.acceptTerms
      isAccepted: consent.acceptsTerms
      onToggled: consent.acceptsTerms = !isAccepted
      onRead: panel.read(0)
    }
    ConsentRow {
      name: "Privacy"
      text: Texts.acceptPrivacy
      isAccepted: consent.acceptsPrivacy
      onToggled: consent.acceptsPrivacy = !isAccepted
      onRead: panel.read(1)
    }
  }
}
