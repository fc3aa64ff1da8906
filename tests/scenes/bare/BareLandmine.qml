import QtQuick
import Darts.Game

// Landmine without its screen.
Item {
  GamePartyLandmine {
  }
}
