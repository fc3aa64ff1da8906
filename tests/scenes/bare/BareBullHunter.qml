import QtQuick
import Darts.Game

// Bull Hunter without its screen.
Item {
  GameBullHunter {
  }
}
