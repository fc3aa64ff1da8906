import QtQuick
import Darts.Game
import Darts.Party

// The ranking of a match on the party path.
MatchRankingScreen {
  match: PartyMatchController {
  }
}
