pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// A tool: no lamp but the line being typed. New lines come in at the bottom.
Arena {
  objectName: "console"
  title: Texts.consoleTitle
  onWentBack: view.Close()

  ConsoleView {
    id: view
  }
  AgentPackageStatus {
    id: packages
  }
  GameAgentStatus {
    id: game
  }
  StreamAgentStatus {
    id: stream
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    Words {
      objectName: "packageStatus"
      Layout.fillWidth: true
      text: packages.status
      wrapMode: Text.Wrap
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
    FitWords {
      objectName: "gameStatus"
      Layout.fillWidth: true
      Layout.topMargin: -Theme.gap
      text: Texts.partyEngine + ": " + game.status
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
    FitWords {
      objectName: "streamStatus"
      Layout.fillWidth: true
      Layout.topMargin: -Theme.gap
      text: Texts.livePictures + ": " + stream.status
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
    ScrollList {
      objectName: "consoleLines"
      Layout.fillWidth: true
      Layout.fillHeight: true
      verticalLayoutDirection: ListView.BottomToTop
      model: view.lines.length  // a new list would throw a reader back to the newest line

      delegate: Words {
        required property int index
        width: ListView.view.width
        text: view.lines[index] ?? ""
        wrapMode: Text.Wrap
        color: text.startsWith("[") ? Theme.quiet : Theme.lamp
        font.pixelSize: Theme.caption
        font.weight: Font.Medium
      }
    }
    RowLayout {
      Layout.fillHeight: false
      spacing: Theme.wire

      InputField {
        objectName: "commandLine"
        label: Texts.consoleCommand
        text: view.input
        secret: view.HoldsPassword(text)
        inputMethodHints: Qt.ImhSensitiveData | Qt.ImhNoPredictiveText | Qt.ImhNoAutoUppercase
        onEdited: typed => view.input = typed
        onAccepted: view.Send()
      }
      AppButton {
        objectName: "Prev"
        Layout.preferredWidth: Theme.touch
        text: "↑"
        onTapped: view.Prev()
      }
      AppButton {
        objectName: "Next"
        Layout.preferredWidth: Theme.touch
        text: "↓"
        onTapped: view.Next()
      }
      AppButton {
        objectName: "Send"
        text: Texts.consoleSend
        onTapped: view.Send()
      }
    }
  }
}
