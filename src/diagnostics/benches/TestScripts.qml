pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Diagnostics

// Small benches for single pieces of the app. Each starts when its row is tapped, and ends when it is left.
Item {
  id: list
  readonly property var benches: [["TestAssetBundle", "Fetch and open a bundle"], ["TestSceneLoader", "The scene that a bundle names"], ["TestJsonPath", "The settings file"], ["MoveImage", "A picture file, moving"], ["Example", "Awards, big marks, hit effects"], ["sTest", "A sound, delayed and stopped"], ["UITest", "Panels and the way back"], ["UITest1", "Colours of texts"], ["TestAlignController", "One object follows another"], ["TestInputKey", "Names of keys"], ["TestIns", "Rows of rounds"], ["TestSwitchImage", "Drag, drop, enlarge, double tap"], ["TestUI_ShowButtons", "Panels and the keys' focus"]]

  Arena {
    objectName: "benches"
    anchors.fill: parent
    visible: !bench.item
    title: "Test scripts"
    onWentBack: frame.Leave()

    ToolFrame {
      id: frame
    }
    ScreenKeys {
      onBack: frame.Leave()
    }
    Rows {
      anchors.fill: parent

      GridLayout {
        Layout.alignment: Qt.AlignTop
        Layout.fillHeight: false
        columns: Theme.portrait ? 1 : 3
        rowSpacing: Theme.wire
        columnSpacing: Theme.wire

        Repeater {
          model: list.benches

          ToolRow {
            required property var modelData
            Layout.preferredWidth: 1
            name: modelData[0]
            purpose: modelData[1]
            onTapped: bench.setSource(name + ".qml", {
                "isScene": false
              })
          }
        }
      }
    }
  }
  Loader {
    id: bench
    anchors.fill: parent
  }
  Connections {
    function onWentBack() {
      bench.source = "";
    }

    target: bench.item
  }
}
