import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Lobby

// Asks an account that has no nickname for one.
DialogBox {
  id: editor
  required property HomeAccount account
  objectName: "nickNameQuestion"
  visible: account.asksForNickName
  title: Texts.chooseNickname
  text: Texts.othersSeeIt
  answers: [account.isSendingNickName ? Texts.oneMoment : Texts.save, Texts.notNow]
  names: ["sendNickName", "skipNickName"]
  onAnswered: index => index ? account.SkipNickName() : account.OnNickNameEditEnd(field.text)
  onVisibleChanged: if (visible)
    field.takeCursor()
  Component.onCompleted: if (visible)
    field.takeCursor()

  ScreenKeys {
    onBack: editor.account.SkipNickName()
  }
  NameField {
    id: field
    objectName: "nickNameEditor"
    inMessage: true
    error: editor.account.isNickNameTaken ? Texts.nicknameTaken : ""
    onEdited: editor.account.isNickNameTaken = false
    onAccepted: editor.account.OnNickNameEditEnd(text)
  }
}
