import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Account

// Asks where the way to a new password is to be mailed.
Item {
  readonly property bool asks: reset.isShown

  function open(address: string) {
    reset.email = address;
    reset.isShown = true;
    field.takeCursor();
  }

  ForgotPasswordController {
    id: reset
  }
  DialogBox {
    objectName: "lostPanel"
    visible: reset.isShown
    title: Texts.newPassword
    text: reset.isAwaitingAnswer ? Texts.oneMoment : Texts.enterAddress
    answers: [Texts.sendReset, Texts.cancel]
    names: ["sendReset", "closeReset"]
    onAnswered: index => index ? reset.isShown = false : reset.DoForgotEmail()

    ScreenKeys {
      onBack: reset.isShown = false
    }
    InputField {
      id: field
      objectName: "lostAddress"
      inMessage: true
      text: reset.email
      inputMethodHints: Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText
      onEdited: text => reset.email = text
      onAccepted: reset.DoForgotEmail()
    }
  }
}
