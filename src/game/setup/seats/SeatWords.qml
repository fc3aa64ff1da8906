pragma Singleton
import QtQuick
import Darts.Ui

// How the screens before a game speak of its seats.
QtObject {
  // The one that the game gives to this place.
  function colorOf(place: int, isTeams: bool): color {
    return Theme.players[isTeams ? (place < 2 ? 0 : 3) : place];
  }
  // A name without blanks and hyphens, as in Japanese, would be broken in the middle of a word.
  function wrapModeOf(name: string): int {
    return /[ -]/.test(name) ? Text.WordWrap : Text.NoWrap;
  }
  function lineUp(players: int, isTeams: bool): string {
    return isTeams ? Texts.twoTeams : players === 1 ? Texts.onePlayer : Texts.fill(Texts.somePlayers, players);
  }
}
