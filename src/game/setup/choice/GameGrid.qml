pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// Games to choose from: equal fields in four columns, or in three where that fills the lines or keeps the names readable.
// All names have one size.
Item {
  id: grid
  property var games: []  // of each: index, name, objectName
  property int chosen     // such an index
  signal picked(int index)  // also for the chosen one
  readonly property var names: Array.from(games).map(game => SeatWords.breakable(game.name))
  readonly property bool areNumbers: names.every(name => Number(name) > 0)
  readonly property int mostLines: Math.max(1, (height + Theme.wire) / (Theme.touch + Theme.wire))  // that a finger can hit
  readonly property int columns: {
    if (names.length < 4 || areNumbers)
      return Math.max(1, Math.min(4, names.length));
    const fitsThree = Math.ceil(names.length / 3) <= mostLines;
    return fitsThree && (names.length % 3 === 0 || sizeIn(4) < 0.85 * Theme.caption) ? 3 : 4;
  }
  readonly property size cell: cellIn(columns)
  readonly property real letters: areNumbers ? Theme.caption : sizeIn(columns)
  objectName: "games"
  Layout.fillWidth: true
  Layout.fillHeight: true

  function cellIn(columns: int): size {
    const lines = Math.max(1, Math.ceil(names.length / columns));
    return Qt.size((width + Theme.wire) / columns - Theme.wire, Math.min((height + Theme.wire) / lines - Theme.wire, 1.5 * Theme.touch));
  }
  function roomIn(cell: size): size {
    return Qt.size(cell.width - Theme.gap, cell.height - Theme.gap);
  }
  function sizeIn(columns: int): real {
    return GroupWords.sizeInLines(names, roomIn(cellIn(columns)), Theme.body, 0.95);
  }

  Repeater {
    model: grid.games

    ToggleChip {
      id: chip
      required property var modelData
      required property int index
      readonly property color ink: chosen ? Theme.ink : Theme.lamp
      objectName: modelData.objectName
      x: index % grid.columns * (grid.cell.width + Theme.wire)
      y: Math.floor(index / grid.columns) * (grid.cell.height + Theme.wire)
      width: grid.cell.width
      height: grid.cell.height
      size: grid.letters
      text: grid.areNumbers ? "" : GroupWords.linesOf(grid.names[index] ?? "", grid.roomIn(grid.cell).width / grid.letters)
      chosen: modelData.index === grid.chosen
      sound: "select"
      onTapped: grid.picked(modelData.index)

      Figures {
        visible: grid.areNumbers
        anchors.centerIn: parent
        text: grid.areNumbers ? chip.modelData.name : ""
        size: Math.min(0.8 * Theme.figure, 0.3 * parent.width)
        color: chip.ink
      }
    }
  }
}
