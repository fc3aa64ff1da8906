import QtQuick
import Darts.Ui
import Darts.Shell
import Darts.Account

// The account's boards, as the settings show them.
Arena {
  id: page
  objectName: "boards"
  anchors.fill: parent
  title: Texts.yourBoards
  onWentBack: list.leave()

  ScreenKeys {
    onBack: page.wentBack()
  }
  BoardList {
    id: list
    anchors.fill: parent
  }
}
