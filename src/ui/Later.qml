import QtQuick
import Darts.Ui

// What a screen needs soon, but not in its first picture: it is made a moment after that, or at once when it is needed.
Repeater {
  property bool isNeeded
  readonly property SpareMoment moment: SpareMoment {
  }
  model: isNeeded || moment.hasCome ? 1 : 0
}
