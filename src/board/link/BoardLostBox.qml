import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Board

// The board is gone during a game, and the app looks for it. This stays, also after a report, until the board is back or
// the game is left.
Arena {
  id: box
  required property MessageRequest request
  objectName: "boardLost"
  anchors.fill: parent
  back: ""
  lamp: Lamp {
    anchors.fill: parent
    on: false
    chasing: true

    LampText {
      objectName: "searching"
      word: Texts.linkSearching
      ink: Theme.lamp
      action: false
    }
  }

  component Line: Words {
    Layout.fillWidth: true
    wrapMode: Text.Wrap
  }

  ColumnLayout {
    y: (foot.y - height) / 2
    width: parent.width
    spacing: Theme.gap

    Line {
      objectName: "title"
      text: GroupWords.linesOf(box.request.title, width / font.pixelSize)
      font.pixelSize: Theme.heading
    }
    Line {
      objectName: "text"
      text: box.request.message
      font.weight: Font.Medium
    }
  }
  ButtonRow {
    id: foot
    anchors.bottom: parent.bottom
    width: parent.width
    texts: [box.request.labels[1]]
    names: ["EXITGAME"]
    others: report.hasSupport ? [box.request.labels[0]] : []
    onTapped: box.request.DoAction(Messages.EXITGAME)

    AppButton {
      objectName: "report"
      visible: report.hasSupport
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.preferredWidth: 1
      implicitWidth: Theme.touch
      size: foot.size
      text: box.request.labels[0]
      enabled: !report.hasJustReported
      opacity: enabled ? 1 : 0
      onTapped: report.ReportLog()
    }
  }
  ReportBleLog {
    id: report
  }
}
