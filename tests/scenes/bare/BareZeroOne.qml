import QtQuick
import Darts.Game

// 01 without its screen.
Item {
  GameZeroOne {
  }
}
