import QtQuick
import Darts.Ui
import Darts.Account

// The account's boards, as the settings show them.
Arena {
  id: page
  objectName: "boards"
  anchors.fill: parent
  title: Texts.yourBoards
  onWentBack: list.leave()

  BackKey {
    onPressed: page.wentBack()
  }
  BoardList {
    id: list
    anchors.fill: parent
  }
}
