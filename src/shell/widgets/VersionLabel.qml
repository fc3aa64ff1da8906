import QtQuick
import Darts.Ui
import Darts.Shell

// The app's version, and whether developer mode is on. Five quick taps on it unlock the GM tool.
Words {
  objectName: "version"
  text: setter.version + (setter.developerVersionText ? " · " + setter.developerVersionText : "")
  color: Theme.quiet
  font.pixelSize: Theme.caption

  VersionSetter {
    id: setter
  }
  EnableGMTool {
    id: gesture
  }
  PressArea {
    anchors.fill: parent
    anchors.leftMargin: -Theme.gap
    anchors.rightMargin: -Theme.space
    anchors.bottomMargin: -Theme.space
    onClicked: gesture.DoClick()
  }
}
