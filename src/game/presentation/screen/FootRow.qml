import QtQuick
import QtQuick.Layouts
import Darts.Ui

// The buttons at the foot of a game's column, each as wide as `widthFor` says: all the same, but in a narrow column what its
// word asks for, or a long one could hardly be read.
// No RowLayout: in Qt 6.4 that keeps old widths when the phone is turned.
Row {
  id: row
  readonly property bool isNarrow: Theme.columnWidth < 600 * Theme.unit
  readonly property var keys: Array.from(visibleChildren)
  readonly property real room: width - (keys.length - 1) * spacing
  readonly property real words: keys.reduce((sum, key) => sum + key.implicitWidth - 2 * Theme.space, 0)
  // Of all letters: a narrow column's buttons are as wide as their words.
  readonly property real size: isNarrow ? Theme.body : GroupWords.sizeOf(keys.map(key => key.text), room / Math.max(1, keys.length) - Theme.gap, Theme.body)
  spacing: Theme.wire
  Layout.fillWidth: true

  function widthFor(implicitWidth: real): real {
    if (!isNarrow || words <= 0)
      return room / Math.max(1, keys.length);
    return Theme.gap + (room - keys.length * Theme.gap) * (implicitWidth - 2 * Theme.space) / words;
  }
}
