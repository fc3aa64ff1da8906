pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Board

// Cricket by hand: the ring, which stays chosen, and a key for each target, which says what it will send.
ColumnLayout {
  id: pad
  property var targets: []
  signal bounceOutAsked
  spacing: Theme.gap

  CricketDoHit {
    id: keys
  }
  ToggleGroup {
    choices: [Texts.single, Texts.dbl, Texts.triple]
    names: ["single", "double", "triple"]
    chosen: keys.multiplier - 1
    onPicked: index => keys.multiplier = index + 1
  }
  GridLayout {
    columns: 3
    columnSpacing: Theme.wire
    rowSpacing: Theme.wire

    Repeater {
      model: pad.targets.length
      PadKey {
        required property int index
        readonly property int number: pad.targets[index] ?? 0
        objectName: "hit" + number
        enabled: number !== 25 || keys.multiplier < 3
        sound: ""
        figure: keys.KeyText(number, keys.multiplier)
        onTapped: keys.Do_Hit(number)
      }
    }
    PadKey {
      objectName: "miss"
      sound: ""
      text: Texts.miss
      onTapped: keys.Do_Hit(0)
    }
    PadKey {
      objectName: "bounceOut"
      sound: ""
      text: Texts.bounceOut
      onTapped: pad.bounceOutAsked()
    }
  }
}
