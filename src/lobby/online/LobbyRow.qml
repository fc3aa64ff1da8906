pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui

// A player of a lobby: flag, name, country and the game that he waits with, his rating, and gauges for how good his line is,
// how much he plays and how often he breaks off. What a lobby doesn't know of him is left out.
ListRow {
  id: row
  property var player: ({})

  component Gauge: Rectangle {
    id: gauge
    property var tenths
    property color ink
    visible: tenths !== undefined
    width: Theme.gap / 2
    height: Theme.figure
    color: Qt.alpha(ink, 0.2)

    Rectangle {
      anchors.bottom: parent.bottom
      width: parent.width
      height: parent.height * (gauge.tenths ?? 0) / 10
      color: gauge.ink
    }
  }

  implicitHeight: Math.max(1.15 * Theme.touch, textHeight + Theme.gap)
  wrapsDetail: true
  indent: flag.width + Theme.gap
  title: player.name ?? ""
  detail: [player.isSelf ? Texts.you : player.country, player.game, player.bull].filter(Boolean).join(" · ")
  value: player.rating ?? ""
  trailing: [
    Row {
      objectName: "hearts"
      visible: row.player.hearts > 0

      Repeater {
        model: row.player.hearts > 0 ? 3 : 0

        LineIcon {
          required property int index
          width: Theme.caption
          name: "heart"
          filled: index < row.player.hearts
          color: filled ? row.ink : row.quiet
        }
      }
    },
    Row {
      spacing: Theme.wire

      Gauge {
        objectName: "connection"
        tenths: row.player.connection
        ink: row.ink
      }
      Gauge {
        objectName: "play"
        tenths: row.player.play
        ink: row.quiet
      }
      Gauge {
        objectName: "breaks"
        tenths: row.player.breaks
        ink: row.quiet
      }
    }
  ]

  Image {
    id: flag
    objectName: "flag"
    visible: Boolean(row.player.flag)
    x: row.inset
    anchors.verticalCenter: parent.verticalCenter
    width: 4 / 3 * height
    height: 54 * Theme.unit
    sourceSize.width: 160
    sourceSize.height: 120
    smooth: true
    source: row.player.flag ?? ""
  }
  LineIcon {
    visible: !flag.visible
    anchors.centerIn: flag
    width: flag.height
    name: "globe"
    color: row.quiet
  }
}
