pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Account

// Covers a form with the list of countries. Its owner answers `picked` by setting `chosen`.
Arena {
  id: picker
  property int chosen
  readonly property string chosenName: all.NameOf(chosen)
  signal picked(int country)
  objectName: "countries"
  visible: false
  title: Texts.country
  onWentBack: visible = false
  onPicked: visible = false

  SelectCountryController {
    id: all
  }
  ScreenKeys {
    onBack: picker.wentBack()
  }
  ScrollList {
    anchors.fill: parent
    model: picker.visible ? all.countries : []
    delegate: ListRow {
      id: row
      required property var modelData
      width: ListView.view.width
      title: modelData.name
      chosen: modelData.value === picker.chosen
      onTapped: picker.picked(modelData.value)
      trailing: Image {
        Layout.preferredHeight: 0.6 * Theme.touch
        Layout.preferredWidth: 0.8 * Theme.touch
        sourceSize.width: 160
        sourceSize.height: 120
        source: row.modelData.flag
      }
    }
  }
}
