import QtQuick
import Darts.Game

// Cricket without its screen.
Item {
  GameCricket {
  }
}
