pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// A command's button, and beside it, or below it on an upright screen, a field for each argument: a slider for an enumeration.
GridLayout {
  id: row
  required property CommandView commands
  required property string name
  objectName: "command" + name
  Layout.fillHeight: false
  flow: Theme.portrait ? GridLayout.TopToBottom : GridLayout.LeftToRight
  rowSpacing: Theme.wire
  columnSpacing: Theme.wire

  AppButton {
    objectName: "run"
    Layout.fillWidth: Theme.portrait
    Layout.preferredWidth: 3.5 * Theme.touch
    text: row.name
    onTapped: row.commands.Execute(row.name)
  }
  Repeater {
    model: row.commands.ArgumentsOf(row.name)

    Item {
      id: argument
      required property int index
      required property var modelData
      readonly property var members: modelData.members
      property string content: modelData.content
      objectName: "argument" + index
      Layout.fillWidth: true
      implicitHeight: field.implicitHeight
      onContentChanged: row.commands.SetContent(row.name, index, content)

      InputField {
        id: field
        anchors.fill: parent
        visible: argument.members.length === 0
        label: argument.modelData.label
        secret: argument.modelData.secret
        text: argument.content
        onEdited: typed => argument.content = typed
      }
      Level {
        anchors.fill: parent
        anchors.leftMargin: Theme.gap
        visible: !field.visible
        title: argument.modelData.label + ": " + argument.content
        steps: Math.max(1, argument.members.length - 1)
        value: argument.members.indexOf(argument.content)
        onMoved: place => argument.content = argument.members[Math.min(place, argument.members.length - 1)]
      }
    }
  }
}
