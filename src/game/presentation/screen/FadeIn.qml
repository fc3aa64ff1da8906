import QtQuick
import Darts.Ui

// Lets the item that it acts on come softly whenever that is shown: `FadeIn on opacity { running: item.visible }`.
NumberAnimation {
  from: 0.01
  to: 1
  duration: Theme.change
  easing.type: Easing.OutCubic
}
