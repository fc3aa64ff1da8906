pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// The GM button on the screen's edge, and its panel. That takes the place of a screen's column, and leaves the lamp in sight.
Item {
  id: overlay
  required property GMPanel panel
  readonly property string page: panel.isShown ? tabs.names[tabs.chosen] : ""
  anchors.fill: parent
  onPageChanged: panel.SetShowLog(page === "DebugOpenClose")

  Rectangle {
    anchors.fill: parent
    visible: overlay.panel.isShown
    color: Qt.alpha(Theme.arena, 88 / 255)

    PressShield {
    }
    Rectangle {
      objectName: "gmPanel"
      anchors.fill: parent
      anchors.leftMargin: Theme.portrait ? 0 : Math.min(Theme.columnX - Theme.gap, Theme.safe.right - 880 * Theme.unit)
      anchors.topMargin: Theme.portrait ? 0.5 * parent.height : 0
      color: Theme.arena

      ColumnLayout {
        x: Theme.gap + (Theme.portrait ? Theme.safe.x : 0)
        y: Theme.gap + (Theme.portrait ? 0 : Theme.safe.y)
        width: Theme.safe.right - parent.x - x - Theme.gap
        height: Theme.safe.bottom - parent.y - y - Theme.gap
        spacing: Theme.gap

        ToggleGroup {
          id: tabs
          choices: ["Hits", "Keys", "Board", "App", "Net", "Log", "Scenes", "Tools"]
          names: ["Hits", "Keys", "DoShowHide_BT_Setting", "App", "Net", "DebugOpenClose", "Scenes", "Tools"]
          onPicked: index => chosen = index
        }
        StackLayout {
          currentIndex: tabs.chosen

          GMHits {
            panel: overlay.panel
          }
          ToolTable {
            tool: keys
            hidden: overlay.panel.isBasketball ? ["Fast3Hits", "Fast3Hits_NextPlayer"] : []

            GMKeysPage {
              id: keys
            }
          }
          ToolTable {
            objectName: "panel_bt_setting"
            tool: board

            GMBoardPage {
              id: board
            }
          }
          ToolTable {
            tool: app
            hidden: overlay.panel.isInGame ? ["DoSetStandAlone"] : []

            GMAppPage {
              id: app
            }
          }
          ToolTable {
            tool: net

            GMNetPage {
              id: net
            }
          }
          GMLog {
            panel: overlay.panel
          }
          ToolTable {
            tool: scenes

            GMScenesPage {
              id: scenes
            }
          }
          GMTools {
            panel: overlay.panel
          }
        }
      }
    }
    Image {
      objectName: "testImg"
      visible: status === Image.Ready && overlay.page === "Net"
      x: Theme.safe.x + Theme.touch
      y: Theme.safe.y + Theme.touch
      width: 3 * Theme.touch
      height: width
      fillMode: Image.PreserveAspectFit
      source: net.testImg
    }
  }
  // It lies in the margin that every screen leaves, beside the lamp.
  Rectangle {
    objectName: "btn_ShowHide"
    x: Theme.safe.x
    y: (Theme.portrait ? 0.25 : 0.5) * parent.height - height / 2
    width: 0.85 * Theme.space
    height: 1.2 * Theme.touch
    color: overlay.panel.isButtonSeen ? Theme.lamp : "transparent"

    Words {
      anchors.centerIn: parent
      rotation: -90
      text: overlay.panel.isButtonSeen ? "GM" : ""
      color: Theme.ink
      font.pixelSize: Math.max(1, 0.85 * Theme.caption)
    }
    Pressable {
      anchors.rightMargin: -Theme.gap
      onTapped: overlay.panel.GMBtnShowHide()
    }
  }
}
