import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Below the darts of Shoot Out: the multiplier, which wears a star at its highest, and what is left.
Item {
  id: panel
  property int multiplier
  property int dartsLeft
  property int blocksLeft
  Layout.fillWidth: true
  Layout.preferredHeight: 160 * Theme.unit

  Multiplier {
    id: factor
    objectName: "multiplier"
    width: (panel.width + Theme.wire) / 3 - Theme.wire
    height: panel.height
    size: Math.min(0.7 * height, 0.36 * width)
    value: panel.multiplier
    hasStar: value > 20
  }
  FieldRow {
    objectName: "left"
    anchors.fill: parent
    anchors.leftMargin: factor.width + Theme.wire
    fields: [[panel.dartsLeft, panel.dartsLeft === 1 ? Texts.dartLeft : Texts.dartsLeft], [panel.blocksLeft, panel.blocksLeft === 1 ? Texts.segmentLeft : Texts.segmentsLeft]]
  }
}
