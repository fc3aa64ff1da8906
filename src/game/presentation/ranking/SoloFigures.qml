import Darts.Ui
import Darts.Game.Presentation

// The figures and awards of who has played alone, below the mark of his result if it has one.
FigureList {
  id: list
  property var block  // as RankingRow has it
  readonly property string markText: block?.mark ?? ""
  objectName: "soloFigures"
  rows: block ? [...(markText ? [["", ""]] : []), ...Array.from(block.statistics, entry), ...Array.from(block.awards, award => [award.name ?? GameWords.award(award.award), award.value.replace("×", "").trim()])] : []

  // "PPD 28.50"
  function entry(line: string): var {
    const [, name, figure] = line.match(/^(.*)\s(\S+)$/) ?? [null, line, ""];
    return [name, figure];
  }

  ResultMark {
    x: list.wordsAt - leftPadding
    y: list.firstRowY + (list.row - height) / 2
    text: list.markText
    font.pixelSize: list.wordSize
    shade: Theme.players[list.block?.color ?? 0]
  }
}
