pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// What counts in this round, on light and large: a line for each word of `text`.
Rectangle {
  id: target
  property string text
  readonly property var lines: text.split(" ")
  objectName: "roundTarget"
  color: Theme.lamp

  Column {
    anchors.centerIn: parent
    width: target.width - Theme.gap
    spacing: Theme.gap

    FitWords {
      width: parent.width
      horizontalAlignment: Text.AlignHCenter
      text: Texts.aimFor
      color: Theme.ink
      minimumPixelSize: 0.4 * Theme.caption
      font.pixelSize: Theme.caption
    }
    Repeater {
      model: target.lines
      Figures {
        required property string modelData
        objectName: "targetFigure"
        x: (target.width - Theme.gap - width) / 2
        size: Math.min(230 * Theme.unit, 0.5 * target.height / target.lines.length)
        room: target.width - 1.5 * Theme.gap
        text: modelData
        color: Theme.ink
      }
    }
  }
}
