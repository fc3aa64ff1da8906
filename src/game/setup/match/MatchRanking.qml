import QtQuick
import Darts.Game.Setup

// The ranking of a local match.
MatchRankingScreen {
  match: MatchRankingController {
  }
}
