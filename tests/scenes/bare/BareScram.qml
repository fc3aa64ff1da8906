import QtQuick
import Darts.Game

// Scram without its screen.
Item {
  GameScramCricket {
  }
}
