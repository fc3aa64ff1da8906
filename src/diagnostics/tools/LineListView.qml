import QtQuick
import Darts.Ui

// Shows a LineList.
ScrollList {
  spacing: Theme.gap / 2
  onCountChanged: positionViewAtBeginning()

  delegate: Words {
    required property string display
    width: ListView.view.width
    text: display
    wrapMode: Text.Wrap
    color: Theme.quiet
    font.pixelSize: Math.max(1, 0.8 * Theme.caption)
    font.weight: Font.Medium
  }
}
