pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The page of seven rounds of the thrower that holds the one being played, which is lit. A round is a list of figures and
// of RoundSign's signs. What counts nothing begins with "." and is grey, as a cross always is.
Item {
  id: list
  required property GameScreenState screen
  property var rounds: []
  property int lines: 1  // more than one: a round's entries stand below each other
  readonly property int first: Math.max(0, screen.round - 1 - (screen.round - 1) % 7)
  readonly property color player: Theme.players[screen.sides[screen.throwingSide].color]
  readonly property real cell: (width + Theme.wire) / 7 - Theme.wire
  readonly property real head: 46 * Theme.unit
  readonly property real line: (lines > 1 ? 42 : 76) * Theme.unit
  objectName: "roundList"
  implicitHeight: head + lines * line + (lines > 1 ? 3 * Theme.wire : 0)

  Repeater {
    model: 7
    Item {
      id: round
      required property int index
      readonly property int number: list.first + index + 1
      readonly property bool isLit: number === list.screen.round
      readonly property var entries: Array.from(list.rounds[number - 1] ?? [])
      readonly property string text: entries.join(" ")
      objectName: "round" + number
      visible: list.screen.roundLimit === 0 || number <= list.screen.roundLimit
      x: index * (width + Theme.wire)
      width: list.cell
      height: list.height

      Figures {
        anchors.horizontalCenter: parent.horizontalCenter
        size: Math.min(30 * Theme.unit, 0.36 * list.cell)
        room: list.cell
        text: "R" + round.number
        color: round.isLit ? Theme.lamp : Theme.quiet
      }
      Rectangle {
        y: list.head
        width: parent.width
        height: parent.height - y
        color: round.isLit ? Theme.lamp : Theme.field

        Grid {
          x: (parent.width - width) / 2
          y: list.lines > 1 ? 3 * Theme.wire : (parent.height - height) / 2
          columns: list.lines > 1 ? 1 : 3
          horizontalItemAlignment: Grid.AlignHCenter
          verticalItemAlignment: Grid.AlignVCenter
          rowSpacing: 3 * Theme.wire
          columnSpacing: (/\d/.test(round.text) ? 0.09 : 0.045) * list.cell

          Repeater {
            model: round.entries.length
            Item {
              id: entry
              required property int index
              readonly property string word: round.entries[index] ?? ""
              readonly property bool isVoid: word[0] === "." || word === "x"
              readonly property bool isSign: "oxv^".includes(word)
              readonly property color ink: round.isLit ? Qt.tint(Theme.lamp, Qt.alpha(Theme.ink, isVoid ? 0.6 : 1)) : isVoid ? Theme.dim(Theme.quiet, 0.8) : list.player
              readonly property real share: round.entries.length === 1 && word !== "o" && word !== "x" ? 0.42 : !isSign ? 0.34 : /\d/.test(round.text) ? 0.27 : 0.235
              width: isSign ? height : figures.width
              height: list.lines > 1 ? list.line - 3 * Theme.wire : Math.min(Theme.body, share * list.cell)

              Figures {
                id: figures
                anchors.verticalCenter: parent.verticalCenter
                text: entry.isSign ? "" : entry.word.replace(".", "")
                size: entry.height
                room: (list.lines === 1 && round.entries.length > 1 ? 0.56 : 0.9) * list.cell
                color: entry.ink
              }
              RoundSign {
                height: entry.height
                text: entry.word
                color: entry.ink
              }
            }
          }
        }
      }
    }
  }
}
