import QtQuick
import Darts.Game

// Stays beside the games of a drinking series, and shows nothing itself.
Item {
  GamePartyDrink {
  }
}
