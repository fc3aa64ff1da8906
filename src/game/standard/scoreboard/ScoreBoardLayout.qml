import QtQuick
import Darts.Game

// A game for points, by hand.
HandGame {
  id: hand
  standings: HandStandings {
    screen: hand.screen
    litAbove: hand.litAbove
  }
}
