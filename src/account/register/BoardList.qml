import QtQuick
import Darts.Ui
import Darts.Account

// The boards that are bound to the account. It asks for them when it is first shown.
Item {
  function leave() {
    list.DoBack();
  }

  PlayerRegisterController {
    id: list
  }
  ScrollList {
    objectName: "boardList"
    anchors.fill: parent
    spacing: Theme.gap
    model: list.boards
    delegate: ListRow {
      required property var modelData
      width: ListView.view.width
      height: Math.max(implicitHeight, textHeight)
      tappable: false
      wrapsDetail: true
      title: modelData.serialNumber
      detail: [modelData.device, modelData.vendor, modelData.bindDate].join(" · ")
    }
  }
  Words {
    objectName: "noBoards"
    visible: list.notice !== 0
    anchors.centerIn: parent
    width: parent.width
    horizontalAlignment: Text.AlignHCenter
    wrapMode: Text.Wrap
    text: visible ? Texts.get(list.notice) : ""
    color: Theme.quiet
  }
}
