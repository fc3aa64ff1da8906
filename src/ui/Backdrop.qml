import QtQuick
import Darts.Ui

// A player's background. Its layers stand in a square that covers the screen, so one style serves every shape.
Item {
  id: backdrop
  required property EffectAnimation modelData
  objectName: "BackgroundInGame"
  anchors.fill: parent

  EffectShow {
    anchors.centerIn: parent
    width: Math.max(backdrop.width, backdrop.height)
    height: width
    animation: backdrop.modelData
  }
  Rectangle {
    anchors.fill: parent
    color: Theme.arena
    opacity: 0.8  // words must stay readable on the brightest picture
  }
}
