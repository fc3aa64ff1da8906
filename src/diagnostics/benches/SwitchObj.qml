pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Lobby as Lobby
import Darts.Diagnostics

// The switch acts once, when its screen is made: each change makes the objects anew.
ToolScreen {
  title: "Edition switch"
  tableShare: 0.4
  tool: SwitchObjTool {
    id: script
  }

  component Part: Words {
    text: objectName
  }

  stage: Repeater {
    model: [script.showDefault_QUILLMARK]

    Column {
      id: parts
      required property bool modelData
      spacing: Theme.gap / 2

      Part {
        id: usual
        objectName: "Default"
      }
      Part {
        id: usuals
        objectName: "DefaultObjects"
      }
      Part {
        id: brantmoor
        objectName: "Custom_BRANTMOOR"
      }
      Part {
        id: brantmoors
        objectName: "Custom_BRANTMOORs"
      }
      Part {
        id: quillmark
        objectName: "Custom_QUILLMARK"
        visible: false
      }
      Lobby.SwitchObj {
        defaultObject: usual
        defaultObjects: [usuals]
        custom_BRANTMOOR: brantmoor
        custom_BRANTMOORs: [brantmoors]
        custom_QUILLMARK: quillmark
        showDefault_QUILLMARK: parts.modelData
      }
    }
  }
}
