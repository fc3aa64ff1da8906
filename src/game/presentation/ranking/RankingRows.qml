pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// All sides of a ranking, in one size: the longest figure and the longest name decide for all. The rows get smaller, step by
// step, before the last one has to be scrolled to.
Rows {
  id: rows
  property var sides: []
  readonly property int players: sides.reduce((sum, side) => sum + side.length, 0)
  readonly property bool isRoomy: sides.length === 2  // they have room for more
  readonly property int digits: Math.max(1, ...sides.map(side => String(side[0].figure).length))
  readonly property real figureSize: Math.min((isRoomy ? 1.5 : 1.05) * Theme.figure, 0.52 * width / digits)
  readonly property real mostFace: (players > sides.length ? 1.55 : isRoomy ? 2 : 1.5) * Theme.figure
  readonly property real freeHeight: height - rowsOf("awardsHeight").reduce((sum, part) => sum + part, 0) - (players - 1) * spacing
  readonly property real faceSize: Math.max(1.05 * shrink * Theme.figure, Math.min(mostFace, freeHeight / Math.max(1, players)))
  readonly property real nameSize: Math.max(shrink * Theme.caption, Math.min((isRoomy && players === 2 ? 0.8 : 0.67) * Theme.title, 0.52 * faceSize, ...rowsOf("largestName")))
  readonly property real lineSize: Math.max(0.6 * Theme.caption, Math.min(Theme.caption, 0.3 * faceSize, ...rowsOf("largestLine")))
  property real shrink: 1
  onHeightChanged: shrink = 1
  onWidthChanged: shrink = 1

  function rowsOf(name: string): var {
    return Array.from({
      "length": list.count
    }, (_, index) => list.itemAt(index)?.[name] ?? 0);
  }

  Timer {
    running: rows.contentHeight > rows.height + 1 && rows.shrink > 0.7
    interval: 1
    repeat: true
    onTriggered: rows.shrink -= 0.08
  }
  Repeater {
    id: list
    model: rows.visible ? rows.sides.length : 0

    RankingRow {
      required property int index
      objectName: "rank" + index
      Layout.fillWidth: true
      Layout.fillHeight: true
      players: rows.sides[index]
      figureSize: rows.figureSize
      faceSize: rows.faceSize
      nameSize: rows.nameSize
      lineSize: rows.lineSize
      awardSize: rows.shrink * Theme.caption
    }
  }
}
