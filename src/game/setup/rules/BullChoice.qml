import QtQuick
import Darts.Ui

// What the single bull counts.
ToggleGroup {
  title: Texts.singleBull
  choices: ["25", "50"]
  names: ["bull25", "bull50"]
  columns: 4
}
