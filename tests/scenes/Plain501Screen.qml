import QtQuick
import Darts.Game
import Darts.Checks

ZeroOneLayout {
  game: Plain501 {
  }
}
