import QtQuick
import Darts.Ui

// A list of any length. Its rows are used again as it scrolls, so a row keeps no state of its own.
ListView {
  id: list
  readonly property Item focused: Window.activeFocusItem
  clip: true
  reuseItems: true
  currentIndex: -1
  boundsBehavior: contentHeight > height ? Flickable.DragAndOvershootBounds : Flickable.StopAtBounds
  onFocusedChanged: Interaction.Reveal(list, focused)

  ScrollMark {
    view: list
  }
}
