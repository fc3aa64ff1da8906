import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The foot of a game's column. What the buttons ask for has a sound of its own.
RowLayout {
  id: row
  required property GameScreen frame
  readonly property int letters: (Texts.undo + Texts.bounceOut + Texts.next).length + 9  // with the margins
  spacing: Theme.wire
  Layout.fillHeight: false

  // As wide as the slots above them; in a narrow column a long word gets more, or it could hardly be read.
  function widthFor(word: string): real {
    return Theme.columnWidth < 600 * Theme.unit ? (Theme.columnWidth - 2 * spacing) * (word.length + 3) / letters : 1;
  }

  component Key: AppButton {
    Layout.fillWidth: true
    sound: ""
  }

  Key {
    objectName: "undo"
    enabled: row.frame.screen.canUndo
    text: Texts.undo
    Layout.preferredWidth: row.widthFor(text)
    onTapped: row.frame.undoAsked()
  }
  Key {
    objectName: "bounceOut"
    enabled: row.frame.screen.canBounceOut
    text: Texts.bounceOut
    Layout.preferredWidth: row.widthFor(text)
    onTapped: row.frame.bounceOutAsked()
  }
  Key {
    objectName: "next"
    enabled: row.frame.screen.canPassTurn
    text: Texts.next
    Layout.preferredWidth: row.widthFor(text)
    onTapped: row.frame.nextAsked()
  }
}
