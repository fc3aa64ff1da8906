pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Shell

// The question before a match ends that isn't decided: one press too many of the undo key leads here. Both keys of the board
// go on with the match: OK always does.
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
    answers: [Texts.notNow, Texts.leaveOnlineGame]
    names: ["CANCEL", "SUBMIT"]
    onAnswered: index => question.answered(index === 1)

    ScreenKeys {
      onBack: question.answered(false)
      onOk: question.answered(false)
    }
  }
}
