pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Net

// The lamp holds the server in use; a tap on another one switches to it.
Arena {
  id: list
  required property ServerStatus status
  readonly property var inUse: Array.from(status.rows).find(row => row.isInUse)
  signal picked(string alias)
  objectName: "serverList"
  inHand: true
  back: "×"
  onWentBack: status.DoShowList(false)
  lamp: Lamp {
    anchors.fill: parent
    on: list.inUse !== undefined

    LampText {
      action: false
      ink: list.inUse ? Theme.ink : Theme.lamp
      above: Texts.server
      word: list.inUse?.name ?? Texts.noConnection
      below: list.inUse?.speed ?? ""
    }
    // The quarters of the lamp take the developers' code.
    Repeater {
      model: 4

      PressArea {
        required property int index
        objectName: "unlock" + (index + 1)
        x: index % 2 * width
        y: Math.floor(index / 2) * height
        width: (parent?.width ?? 0) / 2
        height: width
        onTouched: list.status.TryClicksShowAllServers(String(index + 1))
      }
    }
  }

  Rows {
    anchors.verticalCenter: parent.verticalCenter
    width: parent.width
    height: Math.min(parent.height, (list.status.rows.length + 1) * 1.3 * Theme.touch)

    FitWords {
      Layout.fillWidth: true
      text: Texts.chooseServer
      color: Theme.quiet
    }
    Repeater {
      model: list.status.rows.length

      ListRow {
        id: row
        required property int index
        readonly property var server: list.status.rows[index]
        objectName: server.alias
        Layout.preferredHeight: (server.isForDevelopers ? 1 : 1.2) * Theme.touch
        enabled: server.hasAddress
        chosen: server.isInUse
        title: server.name
        detail: server.isMaintain ? Texts.underMaintenance : server.isForDevelopers || !server.bars ? "" : Texts.fill(Texts.playersOnline, server.online)
        note: server.isForDevelopers ? server.speed : ""
        onTapped: server.isInUse ? list.status.DoShowList(false) : list.picked(server.alias)
        trailing: SpeedBars {
          visible: !row.server.isForDevelopers
          bars: row.server.bars
          text: row.server.quality + (bars ? " · " + row.server.speed : "")
          color: row.ink
        }
      }
    }
  }
}
