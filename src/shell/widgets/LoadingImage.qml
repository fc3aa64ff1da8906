import QtQuick
import Darts.Ui

// A loaded picture with a light that runs round for as long as it loads.
LoadImage {
  id: picture

  Lamp {
    objectName: "loadingLight"
    anchors.centerIn: parent
    width: Math.min(parent.width, parent.height) / 2
    height: width
    visible: picture.loading
    on: false
    chasing: visible
  }
}
