import QtQuick
import Darts.Ui

// A line of text, underlined from one character to its end.
Words {
  id: line
  property int underlineStart: 0

  TextMetrics {
    id: plain
    font: line.font
    text: line.text.slice(0, line.underlineStart)
  }
  Rectangle {
    objectName: "underline"
    visible: line.underlineStart < line.text.length
    x: plain.advanceWidth
    y: line.baselineOffset + 0.35 * line.font.pixelSize
    width: line.contentWidth - x
    height: 1.5 * Theme.wire
    color: line.color
  }
}
