import QtQuick
import Darts.Game

// Count-Up without its screen.
Item {
  GameCountUp {
  }
}
