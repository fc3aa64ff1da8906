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
  answers: request.labels
  names: request.names
  onAnswered: index => box.request.Press(index)
}
