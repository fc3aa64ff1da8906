pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Shell

// The question before a match ends that isn't decided: one press too many of the undo key leads here. By the board's keys OK
// leaves it, and back goes on.
Repeater {
  id: question
  property bool isAsked
  signal answered(bool leaves)
  model: isAsked ? 1 : 0

  DialogBox {
    objectName: "leaveMatch"
    z: 1
    title: Texts.leaveMatch
    text: Texts.matchEndsHere
    answers: [Texts.leaveOnlineGame, Texts.notNow]
    names: ["SUBMIT", "CANCEL"]
    onAnswered: index => question.answered(index === 0)

    ScreenKeys {
      onBack: question.answered(false)
      onOk: question.answered(true)
    }
  }
}
