import QtQuick
import Darts.Shell

// The resident scene: all that lives as long as the app. What it shows lies over every other scene.
Item {
  z: 20

  Residents {
  }
}
