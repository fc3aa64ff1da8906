import QtQuick
import Darts.Ui

// A switch. Its owner answers `switched` by setting `on`.
ToggleGroup {
  property bool on
  signal switched(bool on)
  choices: [Texts.off, Texts.on]
  names: ["off", "on"]
  columns: 4
  chosen: on ? 1 : 0
  onPicked: index => switched(index === 1)
}
