import QtQuick
import Darts.Ui
import Darts.Shell

// A line for a name that others see: it refuses the words of the word list.
InputField {
  id: field
  onEditing: filter.inputChangedCallBack()

  GoBehaviourScript {
    id: filter
    inputField: field
    onWarningClosed: field.takeCursor()
  }
}
