import QtQuick
import Darts.Ui

// One player's rounds, dart by dart. Those of 90 and more are lit.
Arena {
  id: panel
  property string name
  property string score
  property int player
  property alias rows: table.rows
  objectName: "rounds"
  anchors.fill: parent
  inHand: true

  lamp: Lamp {
    anchors.fill: parent
    color: Theme.players[panel.player]

    LampText {
      action: false
      above: panel.name
      figure: panel.score
    }
  }

  FigureTable {
    id: table
    width: parent.width
    height: Math.min(parent.height, headHeight + rows.length * Theme.touch)
    heads: [Texts.round, "1", "2", "3", Texts.total]
    readonly property bool isInWords: Array.from(rows).some(row => row[1].includes("/"))  // "2M / T20 (sealed)"
    shares: isInWords ? [2.4, 4, 4, 4, 2.4] : [2, 2, 2, 2, 3]
    named: isInWords ? 4 : 1
    wraps: isInWords
    litFrom: 90
  }
}
