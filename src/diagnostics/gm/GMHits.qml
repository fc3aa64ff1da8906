pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Diagnostics

// Keys as if the board had sent them. The basketball edition has no rings.
ColumnLayout {
  id: page
  required property GMPanel panel
  objectName: "HitArea"
  spacing: Theme.gap

  RowLayout {
    visible: !page.panel.isBasketball
    Layout.fillHeight: false
    spacing: Theme.gap

    ToggleGroup {
      choices: ["Inner", "Outer", "Double", "Triple"]
      names: ["Do_Hit_in", "Do_Hit_out", "Do_Hit_X2", "Do_Hit_X3"]
      chosen: page.panel.area
      onPicked: index => page.panel.SelectArea(index)
    }
    ToggleChip {
      objectName: "Toggle_Hit_Dock"
      implicitWidth: 1.1 * Theme.touch
      text: "Stuck"
      chosen: page.panel.isDock
      onTapped: page.panel.SetDock(!chosen)
    }
  }
  ToggleChip {
    objectName: "DoOpenP2AI"
    visible: page.panel.hasP2AI
    Layout.fillWidth: true
    text: "Computer throws for player 2"
    chosen: page.panel.isUseP2AI
    onTapped: page.panel.DoOpenP2AI()
  }
  Item {
    id: pad
    readonly property int columns: 6
    Layout.fillWidth: true
    Layout.fillHeight: true

    Repeater {
      model: [...Array(20).keys()].map(index => String(index + 1)).concat("25", "Miss", "Back", "OK")

      AppButton {
        required property int index
        required property string modelData
        objectName: "btn_hit_" + modelData.toLowerCase()
        visible: modelData !== "25" || page.panel.area < 2
        x: index % pad.columns * (width + Theme.wire)
        y: Math.floor(index / pad.columns) * (height + Theme.wire)
        width: (pad.width + Theme.wire) / pad.columns - Theme.wire
        height: (pad.height + Theme.wire) / 4 - Theme.wire
        large: index < 21
        sound: ""
        text: modelData
        onTapped: page.panel.Do_Hit(modelData.toLowerCase())
      }
    }
  }
}
