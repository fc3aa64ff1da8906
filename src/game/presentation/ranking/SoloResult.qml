import Darts.Ui
import Darts.Game.Presentation

// What the lamp says of a game that was played alone. In 01, where nothing is left, that is how many darts it took.
LampText {
  id: result
  property string gameName
  property var block  // as RankingRow has it
  readonly property var darts: block?.figureName.match(/^(\d+)\s*(.*)/)
  readonly property string unit: darts?.[2] ?? (block?.figureName === Texts.pointsScored ? "" : block?.figureName ?? "")
  objectName: "rank0"
  above: gameName
  figure: darts?.[1] ?? block?.figure ?? ""
  below: GameWords.line([block?.name, unit])
}
