import QtQuick
import Darts.Game

// A game for marks, by hand.
HandGame {
  id: hand
  lampShare: 0.39
  hasTargetKeys: true
  isByKeys: true
  countsMarks: true
  title.isNameOneLine: true
  standings: CricketBoard {
    anchors.fill: parent
    screen: hand.screen
  }
}
