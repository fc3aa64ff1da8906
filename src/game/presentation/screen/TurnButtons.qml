import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// The foot of a game's column. What the buttons ask for has a sound of its own.
RowLayout {
  id: row
  required property GameScreen frame
  spacing: Theme.wire
  Layout.fillHeight: false

  component Key: AppButton {
    Layout.fillWidth: true
    Layout.preferredWidth: 1
    sound: ""
  }

  Key {
    objectName: "undo"
    enabled: row.frame.screen.canUndo
    text: Texts.undo
    onTapped: row.frame.undoAsked()
  }
  Key {
    objectName: "bounceOut"
    enabled: row.frame.screen.canBounceOut
    text: Texts.bounceOut
    onTapped: row.frame.bounceOutAsked()
  }
  Key {
    objectName: "next"
    enabled: row.frame.screen.canPassTurn
    text: Texts.next
    onTapped: row.frame.nextAsked()
  }
}
