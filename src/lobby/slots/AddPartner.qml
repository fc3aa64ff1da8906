import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Lobby

// A new partner is looked up by his address, seen, and then asked.
DialogBox {
  id: box
  required property PartnerListController partners
  readonly property bool hasFound: partners.foundName !== ""
  signal closed
  objectName: "addPartner"
  title: Texts.addPartner
  answers: [hasFound ? Texts.askPartner : partners.isSearching ? Texts.oneMoment : Texts.findPartner, Texts.cancel]
  names: [hasFound ? "askPartner" : "findPartner", "cancel"]
  onAnswered: index => index === 0 ? goOn() : closed()
  Component.onCompleted: {
    partners.ForgetSearch();
    address.takeCursor();
  }

  function goOn() {
    if (!hasFound) {
      partners.DoSearch(address.text);
      return;
    }
    partners.AskFound();
    closed();
  }

  ScreenKeys {
    onBack: box.closed()
  }
  InputField {
    id: address
    objectName: "partnerAddress"
    inMessage: true
    label: Texts.email
    maximumLength: 254
    inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
    onEdited: box.partners.ForgetSearch()
    onAccepted: box.goOn()
  }
  RowLayout {
    visible: box.hasFound
    spacing: Theme.gap

    Photo {
      Layout.preferredWidth: Theme.touch
      Layout.preferredHeight: Theme.touch
      name: box.partners.foundName
      source: box.partners.foundPhoto
      color: Theme.ink
      ink: Theme.lamp
    }
    FitWords {
      objectName: "foundName"
      Layout.fillWidth: true
      text: box.partners.foundName
      color: Theme.ink
      font.pixelSize: Theme.heading
    }
  }
}
