import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Diagnostics

// The GM panel's own log, a page at a time.
ColumnLayout {
  id: page
  required property GMPanel panel
  spacing: Theme.wire

  component Key: ToggleChip {
    Layout.fillWidth: true
    Layout.preferredWidth: 1
  }

  LogPage {
    Layout.fillWidth: true
    Layout.fillHeight: true
    source: page.panel
    pixelSize: Math.max(1, 0.8 * Theme.caption)
  }
  RowLayout {
    Layout.fillHeight: false
    spacing: Theme.wire

    Key {
      objectName: "DoDebugLogPage_First"
      text: "«"
      onTapped: page.panel.DoDebugLogPage_First()
    }
    Key {
      objectName: "DoDebugLogPage_Pre"
      text: "‹"
      onTapped: page.panel.DoDebugLogPage_Pre()
    }
    FitWords {
      objectName: "txt_debug_log_page_info"
      Layout.fillWidth: true
      Layout.preferredWidth: 1
      horizontalAlignment: Text.AlignHCenter
      text: page.panel.pageInfo
    }
    Key {
      objectName: "DoDebugLogPage_Next"
      text: "›"
      onTapped: page.panel.DoDebugLogPage_Next()
    }
    Key {
      objectName: "DoDebugLogPage_Last"
      text: "»"
      onTapped: page.panel.DoDebugLogPage_Last()
    }
  }
  RowLayout {
    Layout.fillHeight: false
    spacing: Theme.wire

    Key {
      objectName: "DoLockLog"
      text: "Lock"
      chosen: page.panel.isLockLog
      onTapped: page.panel.DoLockLog()
    }
    Key {
      objectName: "DoAutoScrollDebugMSG"
      text: page.panel.bAlwayShowLastMsg ? "Stop Auto Scroll" : "Auto Scroll"
      onTapped: page.panel.DoDebugLogPage_End()
    }
    Key {
      objectName: "DoDebugLogSave"
      text: "Save"
      onTapped: page.panel.DoDebugLogSave()
    }
  }
}
