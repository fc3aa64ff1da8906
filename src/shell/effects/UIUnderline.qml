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
    y: line.contentHeight - height
    width: line.contentWidth - x
    height: line.contentHeight / 10
    color: line.color
  }
}
