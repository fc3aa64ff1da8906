pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// The foot of a game's column. What the buttons ask for has a sound of its own.
FootRow {
  id: row
  required property GameScreen frame

  component Key: AppButton {
    size: row.size
    sound: ""
  }

  Key {
    objectName: "undo"
    width: row.widthFor(implicitWidth)
    enabled: row.frame.screen.canUndo
    text: Texts.undo
    onTapped: row.frame.undoAsked()
  }
  Key {
    objectName: "bounceOut"
    width: row.widthFor(implicitWidth)
    enabled: row.frame.screen.canBounceOut
    text: Texts.bounceOut
    onTapped: row.frame.bounceOutAsked()
  }
  Key {
    objectName: "next"
    width: row.widthFor(implicitWidth)
    enabled: row.frame.screen.canPassTurn
    text: Texts.next
    onTapped: row.frame.nextAsked()
  }
}
