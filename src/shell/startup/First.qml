import QtQuick
import Darts.Ui
import Darts.Shell

// The scene that the app starts with.
Rectangle {
  color: Theme.arena

  SystemInitialer {
  }
}
