import QtQuick
import Darts.Game.Framework

// The scene after a local game.
Loader {
  source: chosen.view

  ChosenRanking {
    id: chosen
  }
}
