import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The players round the game's lamp, before the first dart.
StartShow {
  id: show
  required property GameScreenState screen
  objectName: "startShow"
  visible: opacity > 0
  enabled: screen.isStartShown && !screen.seriesGame
  opacity: screen.isStartShown && !screen.seriesGame ? 1 : 0
  title: SeatWords.breakable(screen.gameName.trim())
  note: GameWords.line([screen.gameName.includes(screen.title) || Number(title) > 0 ? "" : screen.title, GameWords.rules(screen)])
  areAllFirst: screen.isParallel
  players: Array.from(screen.players, (player, index) => [player.name, show.detailOf(index), Theme.players[player.color], player.photo])
  Behavior on opacity {
    enabled: show.opacity === 1
    NumberAnimation {
      duration: Theme.change
    }
  }

  function detailOf(index: int): string {
    if (screen.isDartRefused && (index === 0 || screen.isParallel))
      return Texts.dartsHeld;
    return screen.isTeams ? Texts.team + " " + (index < 2 ? 1 : 2) : index === 0 && screen.sideCount > 1 && !screen.isParallel ? Texts.throwsFirst : "";
  }
}
