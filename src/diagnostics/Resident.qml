import QtQuick
import Darts.Diagnostics

// What of this folder lives as long as the app.
Item {
  DeveloperWindows {
    id: windows
  }
  Loader {
    anchors.fill: parent
    source: windows.isConsoleShown ? "ConsoleScreen.qml" : ""
  }
  Loader {
    anchors.fill: parent
    source: windows.areCommandsShown ? "CommandScreen.qml" : ""
  }
}
