import QtQuick
import Darts.Game

// A Count-Up that ends at an exact score.
Item {
  GameCountUp {
    initScore: 230
    finishedScore: 300
  }
}
