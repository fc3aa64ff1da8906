import QtQuick
import Darts.Diagnostics

// What of this folder lives as long as the app.
Item {
  DeveloperWindows {
    id: windows
  }
  GMPanel {
    id: gm
  }
  DebugShow {
    id: debugShow
  }
  TesterKeys {
    onReleased: key => debugShow.OnKeyReleased(key)
  }
  Loader {
    anchors.fill: parent
    source: windows.isConsoleShown ? "ConsoleScreen.qml" : ""
  }
  Loader {
    anchors.fill: parent
    source: windows.areCommandsShown ? "CommandScreen.qml" : ""
  }
  Loader {
    readonly property bool isWanted: debugShow.isShowLog
    onIsWantedChanged: setSource(isWanted ? "DebugOverlay.qml" : "", {
        "source": debugShow
      })
  }
  Loader {
    readonly property bool isWanted: gm.isEnable
    anchors.fill: parent
    onIsWantedChanged: setSource(isWanted ? "GMOverlay.qml" : "", {
        "panel": gm
      })
  }
}
