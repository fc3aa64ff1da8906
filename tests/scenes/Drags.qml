import QtQuick
import Darts.Game

// Two pictures to drag onto each other.
Item {
  DragImage {
    objectName: "left"
    width: 200
    height: 200
  }
  DragImage {
    objectName: "right"
    place: 1
    x: 400
    y: 40
    width: 300
    height: 200
  }
}
