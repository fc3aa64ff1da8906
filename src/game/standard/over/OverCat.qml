import QtQuick
import Darts.Ui

// The cat on the tower.
Drawing {
  property bool isOver
  property real toppled  // as the tower's
  name: toppled > 0 && toppled < 1 ? "over-cat-falls" : isOver ? "over-cat-cheers" : "over-cat"
  rotation: -20 * Math.sin(Math.PI * toppled)
}
