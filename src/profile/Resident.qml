import QtQuick
import Darts.Shell
import Darts.Profile

// What of this folder lives as long as the app.
Item {
  VydNative {
    chooser: road.chooser
  }
  PhotoRoad {
    id: road
  }
}
