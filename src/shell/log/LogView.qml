import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell

// The log, a page at a time. Folded, or with scrolling off, it leaves the screen beneath to the fingers.
ColumnLayout {
  id: view
  required property LogMGR source
  objectName: "Canvas_debug"
  anchors.fill: parent
  spacing: 0

  component Bar: Panel {
    default property alias buttons: row.data
    Layout.fillWidth: true
    implicitHeight: Theme.touch
    padding: 0
    content: [
      PressShield {
        modal: false
      },
      RowLayout {
        id: row
        anchors.fill: parent
        spacing: Theme.wire
      }
    ]
  }
  component Key: AppButton {
    Layout.fillWidth: true
    Layout.preferredWidth: 1
  }

  Bar {
    AppButton {
      objectName: "closeLog"
      Layout.preferredWidth: Theme.touch
      large: true
      sound: "back"
      text: "×"
      onTapped: view.source.DebugOpenClose()
    }
    Key {
      objectName: "foldLog"
      kind: view.source.isContentShown ? "primary" : "secondary"
      text: Texts.logFold
      onTapped: view.source.DoSize()
    }
    Key {
      objectName: "dragLog"
      kind: view.source.bCanDragLogText ? "primary" : "secondary"
      text: Texts.logScroll
      onTapped: view.source.DoDragLogText()
    }
    Key {
      objectName: "followLog"
      kind: view.source.bAlwayShowLastMsg ? "primary" : "secondary"
      text: Texts.logFollow
      onTapped: view.source.DoDebugLogPage_End()
    }
    Key {
      objectName: "saveLog"
      text: Texts.save
      onTapped: view.source.DoDebugLogSave()
    }
  }
  Rectangle {
    Layout.fillWidth: true
    Layout.fillHeight: true
    opacity: view.source.isContentShown ? 1 : 0
    enabled: view.source.isContentShown && view.source.bCanDragLogText
    color: Qt.alpha(Theme.arena, enabled ? 1 : 0.7)

    PressShield {
      modal: false
    }
    Words {
      id: heading
      x: Theme.gap
      y: Theme.gap
      width: parent.width - 2 * x
      text: Texts.logTitle + " · " + view.source.deviceText
    }
    LogPage {
      source: view.source
      anchors {
        fill: parent
        margins: Theme.gap
        topMargin: heading.height + 2 * Theme.gap
      }
    }
  }
  Bar {
    visible: view.source.isContentShown

    Key {
      objectName: "firstPage"
      text: "«"
      onTapped: view.source.DoDebugLogPage_First()
    }
    Key {
      objectName: "previousPage"
      text: "‹"
      onTapped: view.source.DoDebugLogPage_Pre()
    }
    Words {
      objectName: "pageInfo"
      Layout.fillWidth: true
      Layout.preferredWidth: 1
      horizontalAlignment: Text.AlignHCenter
      text: view.source.pageInfo
    }
    Key {
      objectName: "nextPage"
      text: "›"
      onTapped: view.source.DoDebugLogPage_Next()
    }
    Key {
      objectName: "lastPage"
      text: "»"
      onTapped: view.source.DoDebugLogPage_Last()
    }
  }
}
