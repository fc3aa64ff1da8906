pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts

// The keys for one dart: its number, then its ring, then OK, which is lit as soon as there is a number. The pad keeps
// nothing itself. A key that sends a dart is silent: the dart has its sound.
GridLayout {
  id: pad
  property int highestDigit: 9  // that may come next; -1: none
  property int highestMultiplier: 3
  property int multiplier: 1
  property bool hasNumber
  signal digitTapped(int digit)
  signal multiplierTapped(int multiplier)
  signal bullTapped
  signal missTapped
  signal clearTapped
  signal okTapped
  columns: 4
  columnSpacing: Theme.wire
  rowSpacing: Theme.wire

  component Digit: PadKey {
    required property int digit
    objectName: "key" + digit
    Layout.row: digit === 0 ? 3 : Math.floor((digit - 1) / 3)
    Layout.column: digit === 0 ? 1 : (digit - 1) % 3
    enabled: digit <= pad.highestDigit
    figure: digit
    onTapped: pad.digitTapped(digit)
  }
  component Ring: PadKey {
    required property int times
    Layout.row: times - 2
    Layout.column: 3
    enabled: times <= pad.highestMultiplier
    kind: times === pad.multiplier ? "primary" : "secondary"
    onTapped: pad.multiplierTapped(times)
  }

  Repeater {
    model: 10
    Digit {
      required property int index
      digit: index
    }
  }
  Ring {
    objectName: "double"
    times: 2
    text: Texts.dbl
  }
  Ring {
    objectName: "triple"
    times: 3
    text: Texts.triple
  }
  PadKey {
    objectName: "bull"
    Layout.row: 2
    Layout.column: 3
    text: Texts.bull
    onTapped: pad.bullTapped()
  }
  PadKey {
    objectName: "clear"
    Layout.row: 3
    Layout.column: 0
    large: true
    sound: "back"
    text: "←"
    onTapped: pad.clearTapped()
  }
  PadKey {
    objectName: "miss"
    Layout.row: 3
    Layout.column: 2
    sound: ""
    text: Texts.miss
    onTapped: pad.missTapped()
  }
  PadKey {
    objectName: "enter"
    Layout.row: 3
    Layout.column: 3
    large: true
    sound: ""
    kind: pad.hasNumber ? "primary" : "secondary"
    text: Texts.ok
    onTapped: pad.okTapped()
  }
}
