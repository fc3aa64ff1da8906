import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Board

// The board's row on the home screen. Its small lamp is lit while there is a board, blinks while one is looked for, and is dark
// otherwise.
ListRow {
  id: row
  objectName: "boardSign"
  visible: link.hasBoard
  title: Texts.boardSign
  note: link.online ? Texts.linkOnline : link.connecting ? Texts.linkSearching : Texts.linkOffline
  onTapped: link.GetInfo()
  trailing: Rectangle {
    implicitWidth: Theme.body
    implicitHeight: Theme.body
    radius: Theme.body / 2
    color: row.chosen ? Theme.lampPressed : Theme.field

    Flash {
      anchors.fill: parent
      on: link.connecting
      staySec: sec
      useFadeIn: false

      Rectangle {
        objectName: "lit"
        visible: link.online || link.connecting
        anchors.fill: parent
        radius: width / 2
        color: row.ink
      }
    }
  }

  LinkSignals {
    id: link
  }
}
