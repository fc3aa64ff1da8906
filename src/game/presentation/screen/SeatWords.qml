pragma Singleton
import QtQuick
import Darts.Ui

// How the screens before a game speak of its seats.
QtObject {
  // What Seats::Shown gives, without anybody: for a card whose player has gone, in the moment before it goes, too.
  readonly property var nobody: ({
      name: "",
      photo: "",
      rules: "",
      figures: [],
      place: -1,
      isRobot: false,
      isGuest: false,
      hasOwnPhoto: false,
      isNameless: true
    })

  // The one that the game gives to this place.
  function colorOf(place: int, isTeams: bool): color {
    return Theme.players[isTeams ? (place < 2 ? 0 : 3) : place];
  }
  // A name without blanks and hyphens, as in Japanese, would be broken in the middle of a word.
  function wrapModeOf(name: string): int {
    return /[ -]/.test(name) ? Text.WordWrap : Text.NoWrap;
  }
  // Such a name, if it is long, may also break where its family's name begins.
  function breakable(name: string): string {
    const family = name.endsWith(Texts.cricket) ? Texts.cricket : Texts.countUp;
    return name.endsWith(family) && name.length > Math.max(8, family.length) && wrapModeOf(name) === Text.NoWrap ? name.slice(0, -family.length) + "\u200b" + family : name;
  }
  // A long name gets its second line there, or where the text itself says.
  function linesOf(name: string): string {
    if (name.endsWith(" " + Texts.countUp))  // or it would be broken at its hyphen
      return name.replace(" " + Texts.countUp, "\n" + Texts.countUp);
    return breakable(name).replace("\u00ad", "-\n").replace("\u200b", "\n");
  }
  function lineUp(players: int, isTeams: bool): string {
    return isTeams ? Texts.twoTeams : players === 1 ? Texts.onePlayer : Texts.fill(Texts.somePlayers, players);
  }
}
