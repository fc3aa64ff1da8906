pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The gate in figures that can be read from the line: its numbers, lit, between its posts.
Item {
  id: strip
  required property BettingScreenState bets
  property color postColor
  readonly property bool isWide: bets.gate.length > 9
  objectName: "gate"
  visible: bets.posts.length > 0 || bets.gate.length > 0

  component Post: Rectangle {
    id: post
    property string text
    width: strip.bets.hasGhosts ? 0 : Math.min(0.2 * strip.width, (text.length > 2 ? 1.6 : 0.7) * height)
    height: strip.height
    color: text ? strip.postColor : Theme.field
    Figures {
      anchors.centerIn: parent
      size: 0.45 * post.height
      room: 0.8 * post.width
      text: post.text
      color: Theme.ink
    }
  }

  Post {
    id: first
    text: strip.bets.posts[0] ?? ""
  }
  Rectangle {
    x: first.width + Theme.wire
    width: second.x - Theme.wire - x
    height: parent.height
    color: strip.bets.gate.length > 0 ? Theme.lamp : Theme.field

    Figures {
      objectName: "gateNumbers"
      visible: !strip.isWide
      anchors.centerIn: parent
      size: 0.72 * parent.height
      room: parent.width - Theme.gap
      text: Array.from(strip.bets.gate).join("  ")
      color: Theme.ink
    }
    FitWords {
      visible: strip.isWide
      anchors.centerIn: parent
      width: parent.width - Theme.gap
      horizontalAlignment: Text.AlignHCenter
      verticalAlignment: Text.AlignVCenter
      text: Texts.allOthers
      color: Theme.ink
      font.pixelSize: 0.7 * parent.height
    }
  }
  Post {
    id: second
    anchors.right: parent.right
    text: strip.bets.posts[1] ?? ""
  }
}
