import Darts.Ui
import Darts.Game.Presentation

// The figures and awards of who has played alone.
FigureList {
  id: list
  property var block  // as RankingRow has it
  objectName: "soloFigures"
  rows: block ? [...Array.from(block.statistics, entry), ...Array.from(block.awards, award => [award.name ?? GameWords.award(award.award), award.value.replace("×", "").trim()])] : []

  // "PPD 28.50"
  function entry(line: string): var {
    const [, name, figure] = line.match(/^(.*)\s(\S+)$/) ?? [null, line, ""];
    return [name, figure];
  }
}
