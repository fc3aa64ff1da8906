import QtQuick
import Darts.Ui
import Darts.Shell

// The app's version, and whether developer mode is on.
Words {
  objectName: "version"
  text: setter.version + (setter.developerVersionText ? " · " + setter.developerVersionText : "")
  color: Theme.quiet
  font.pixelSize: Theme.caption

  VersionSetter {
    id: setter
  }
}
