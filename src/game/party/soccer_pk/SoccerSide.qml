pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// A side of the shoot-out: name and goals above its penalties, five to seven fields. The penalty being taken is lit.
Item {
  id: side
  property string name
  property string detail  // in the result: the team's players
  property string mark    // in the result: who has won
  property bool wins
  property color player
  property string score
  property int coins
  property int places: 5
  property int firstRound  // its number; 0: the places have none
  property var goals: []   // true or false for each of those that is played
  property int current: -1
  Layout.fillWidth: true
  Layout.fillHeight: true
  Layout.preferredHeight: 1

  Figures {
    id: figure
    objectName: "score"
    anchors.right: parent.right
    y: fields.y - height - 0.75 * Theme.gap
    size: Math.min(fields.y - Theme.gap, 0.22 * side.width)
    room: 0.25 * side.width
    text: side.score
    color: side.player
  }
  FitWords {
    id: name
    anchors {
      baseline: figure.bottom
      baselineOffset: side.detail ? -1.4 * Theme.caption : 0
    }
    width: Math.min(measure.advanceWidth + 1, figure.x - Theme.gap - (mark.visible ? mark.width + Theme.gap : 0))
    text: side.name
    color: side.player
    font.pixelSize: Theme.heading
  }
  TextMetrics {
    id: measure
    font: name.font
    text: name.text
  }
  Rectangle {
    id: mark
    visible: side.mark !== ""
    x: name.width + Theme.gap
    anchors.verticalCenter: name.verticalCenter
    width: word.width + Theme.gap
    height: Theme.heading
    color: side.wins ? Theme.lamp : Theme.field
    Figures {
      id: word
      objectName: "mark"
      anchors.centerIn: parent
      size: Theme.caption
      text: side.mark
      color: side.wins ? Theme.ink : Theme.quiet
    }
  }
  FitWords {
    anchors.baseline: figure.bottom
    width: figure.x - Theme.gap
    text: side.detail
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }
  GoldFX {
    anchors.right: figure.left
    anchors.rightMargin: Theme.gap
    coins: side.coins
  }
  Row {
    id: fields
    readonly property real cell: (side.width + spacing) / side.places - spacing
    y: side.height - height
    height: Math.min(0.52 * side.height, 1.15 * cell)
    spacing: Theme.wire
    Repeater {
      model: side.places
      Rectangle {
        id: field
        required property int index
        readonly property bool isPlayed: index < side.goals.length
        readonly property bool isGoal: side.goals[index] === true
        readonly property bool isNext: index === side.current && !isPlayed
        objectName: "penalty" + index
        width: fields.cell
        height: fields.height
        color: isGoal ? side.player : isNext ? Theme.lamp : Theme.field

        Drawing {
          id: ball
          visible: field.isGoal
          anchors.horizontalCenter: parent.horizontalCenter
          y: 0.08 * parent.height
          width: 0.56 * parent.height
          name: "soccer-ball"
        }
        Mark {
          visible: field.isPlayed && !field.isGoal
          anchors.centerIn: ball
          width: ball.width
          hits: 2
          player: Theme.quiet
        }
        Figures {
          objectName: "word"
          anchors.horizontalCenter: parent.horizontalCenter
          y: (field.isPlayed ? 0.81 : 0.5) * parent.height - height / 2
          size: (field.isPlayed ? 0.2 : 0.32) * parent.height
          room: 0.9 * parent.width
          text: field.isGoal ? Texts.goal : field.isPlayed ? Texts.noGoal : side.firstRound ? side.firstRound + field.index : ""
          color: field.isGoal || field.isNext ? Theme.ink : Theme.quiet
        }
      }
    }
  }
}
