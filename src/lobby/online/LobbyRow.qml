import QtQuick
import QtQuick.Layouts
import Darts.Ui

// A player of the lobby: name, country and the game that he waits with, his rating, and two gauges: how good his line is,
// and how much he plays.
ListRow {
  id: row
  property var player: ({})

  component Gauge: Rectangle {
    id: gauge
    property int tenths
    property color ink
    Layout.preferredWidth: Theme.gap / 2
    Layout.preferredHeight: Theme.figure
    color: Qt.alpha(ink, 0.2)

    Rectangle {
      anchors.bottom: parent.bottom
      width: parent.width
      height: parent.height * gauge.tenths / 10
      color: gauge.ink
    }
  }

  implicitHeight: 1.15 * Theme.touch
  title: player.name ?? ""
  detail: [player.isSelf ? Texts.you : player.country, player.game, player.bull].filter(Boolean).join(" · ")
  value: player.rating ?? ""
  trailing: [
    Gauge {
      objectName: "connection"
      tenths: row.player.connection ?? 0
      ink: row.ink
    },
    Gauge {
      Layout.leftMargin: Theme.wire - Theme.gap
      tenths: row.player.play ?? 0
      ink: row.quiet
    }
  ]
}
