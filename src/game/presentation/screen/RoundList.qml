import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The thrower's rounds, and below them his opponent's if there is just one.
RoundTable {
  id: list
  required property GameScreenState screen
  property bool hasOpponent: true
  property var sides: hasOpponent && screen.sideCount === 2 ? [screen.throwingSide, 1 - screen.throwingSide] : [screen.throwingSide]
  objectName: "roundList"
  heads: Array.from(Array(screen.roundLimit || Math.max(screen.round + 1, 20)).keys(), round => list.screen.roundHeads[round] || round + 1)
  scores: !visible ? [] : sides.map(side => list.cellsOf(list.screen.sides[side]).slice(0, list.current + list.hasThrown(side)))
  players: sides.map(side => Theme.players[list.screen.sides[side].color])
  current: screen.round - 1

  function cellsOf(side: SideState): var {
    return Array.from(side.roundScores, (score, round) => side.roundWords[round] || score);
  }
  // In this round.
  function hasThrown(side: int): bool {
    return side === screen.throwingSide ? screen.darts.length > 0 : side < screen.throwingSide;
  }
}
