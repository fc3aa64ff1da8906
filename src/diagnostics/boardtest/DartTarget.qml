pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// The board is the lamp, and lights up field by field: a full run leaves it all alight. The last report is lit when it was
// right, and dark when it was wrong.
Arena {
  objectName: "boardTest"
  lampShare: 0.46
  onWentBack: test.Leave()

  lamp: SensorBoard {
    anchors.fill: parent
    source: test
  }

  BluetoothDartTarget {
    id: test
    oddInsideColor: Theme.dim(Theme.glow, 0.45)
    oddOutsideColor: Theme.dim(Theme.glow, 0.2)
    twinInsideColor: Theme.dim(Theme.glow, 0.2)
    twinOutsideColor: Theme.dim(Theme.glow, 0.45)
    hitColor: Theme.lamp
    blackTarget: Theme.dim(Theme.glow, 0.2)
    pointColor: Theme.players[1]
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    ToggleGroup {
      choices: ["Random", "Order", "PCBA"]
      names: ["OnRandom", "OnOrder", "OnPCBA"]
      chosen: test.testMode
      onPicked: index => test.SelectMode(index)
    }
    Item {
      Layout.fillWidth: true
      Layout.preferredHeight: Math.min(0.44 * Theme.columnWidth, (Theme.portrait ? 310 : 340) * Theme.unit)

      SensorReadOut {
        id: last
        objectName: "report"
        width: 0.6 * parent.width
        lit: test.isRight
        figure: test.report
        figureName: test.score ? "lastReport" : "NowFraction"
        words: [["ring", test.ring], ["NowFractionQ", test.number], ["", test.score && "·"], [test.score && "NowFraction", test.score]]
      }
      SensorReadOut {
        x: last.width + Theme.wire
        width: parent.width - x
        figure: test.toGo
        figureName: "AREAno"
        words: [["", "to go"]]
      }
    }
    RowLayout {
      Layout.fillHeight: false
      spacing: Theme.gap / 2

      Words {
        text: "Darts"
      }
      Words {
        objectName: "DARTno"
        Layout.fillWidth: true
        text: test.darts
      }
      Words {
        text: "Total"
      }
      Words {
        objectName: "Fraction"
        text: test.total
      }
    }
    LineListView {
      objectName: "MessageLog"
      Layout.fillWidth: true
      Layout.fillHeight: true
      model: test.messageLog
    }
    FitWords {
      objectName: "RSSItext"
      Layout.fillWidth: true
      text: test.signalText
      font.pixelSize: Math.max(1, 0.8 * Theme.caption)
    }
    ButtonRow {
      Layout.fillWidth: true
      texts: ["Clear", "Link?", "Scan"]
      names: ["ClearFraction", "BluetoothConnection", "BluetoothDisconnect"]
      onTapped: index => index === 0 ? test.ClearFraction() : index === 1 ? test.BluetoothConnection() : test.BluetoothDisconnect()
    }
  }
}
