import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Board

// The board is gone during a game. The box stays, also after a report, until the board is back or the game is left.
DialogBox {
  id: box
  required property MessageRequest request
  objectName: "boardLost"
  title: request.title
  text: request.message
  answers: [request.labels[1]]
  names: ["EXITGAME"]
  onAnswered: request.DoAction(Messages.EXITGAME)

  AppButton {
    objectName: "report"
    Layout.fillWidth: true
    Layout.topMargin: Theme.gap
    Layout.rightMargin: -Theme.gap / 2  // as wide as the answer
    kind: "shade"
    text: box.request.labels[0]
    enabled: !report.hasJustReported
    opacity: enabled ? 1 : 0
    onTapped: report.ReportLog()

    ReportBleLog {
      id: report
    }
  }
}
