import QtQuick
import Darts.Ui
import Darts.Board

// The board's row on the home screen. Its small lamp is lit while there is a board, blinks while one is looked for, and is dark otherwise.
ListRow {
  id: row
  objectName: "boardSign"
  visible: link.hasBoard
  title: Texts.boardSign
  note: link.online ? Texts.linkOnline : link.connecting ? Texts.linkSearching : Texts.linkOffline
  onTapped: link.GetInfo()
  trailing: Rectangle {
    objectName: link.isLit ? "lit" : "dark"
    implicitWidth: Theme.body
    implicitHeight: Theme.body
    radius: Theme.body / 2
    color: link.isLit ? row.ink : row.chosen ? Theme.lampPressed : Theme.field
  }

  LinkSignals {
    id: link
  }
}
