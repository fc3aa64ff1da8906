import QtQuick
import Darts.Ui
import Darts.Shell

// The look of every kind of box that has none of its own.
DialogBox {
  id: box
  required property MessageRequest request
  objectName: "messageBox"
  title: request.title
  text: request.message
  answers: Array.from(request.labels, (label, index) => [label, request.states[index]].filter(Boolean).join(" · "))
  names: request.names
  onAnswered: index => box.request.Press(index)

  // A single answer needs no arrow key first.
  Shortcut {
    sequences: ["Return", "Enter", "Select"]
    autoRepeat: false
    enabled: box.visible && box.answers.length === 1 && box.request.onlyInforms
    onActivated: box.request.Press(0)
  }
}
