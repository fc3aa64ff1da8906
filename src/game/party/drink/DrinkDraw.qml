pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// Names roll through the lamp as on a drum, and stop between the pointers. Then the cups at stake are poured.
Arena {
  id: draw
  property var names: []  // the drawn one first
  property int number
  property int rounds
  property int stake  // -1: the slot machine decides
  property var sides: []  // as DrinkStrip takes them
  property bool canGoOn   // in a series: the lamp leads to the game
  property real roll
  readonly property real place: 18 * (roll - 1)
  readonly property var words: Array.from(names).map(name => SeatWords.breakable(name))
  signal wentOn
  objectName: "drinkDraw"
  back: ""
  lampShare: 0.46

  SequentialAnimation {
    running: draw.visible
    ScriptAction {
      script: stakeCup.Play(0, Math.min(3, draw.stake), 2.5)
    }
    NumberAnimation {
      target: draw
      property: "roll"
      from: 0
      to: 1
      duration: 2500
      easing.type: Easing.OutQuart
    }
  }
  onVisibleChanged: {
    if (!visible)
      stakeCup.Stop();
  }
  ResultCupAniController {
    id: stakeCup
    isRandomCup: true
  }

  lamp: DrinkLamp {
    objectName: draw.canGoOn ? "nextGame" : ""
    chasing: draw.roll < 1
    foot: draw.canGoOn ? Texts.nextStep + "  →" : ""
    tappable: draw.canGoOn
    onTapped: draw.wentOn()

    Item {
      id: drum
      readonly property real middle: width / 2
      readonly property size room: Qt.size(0.76 * width, 0.34 * width)
      readonly property real letters: GroupWords.sizeInLines(draw.words, room, 0.14 * width, 0.85)
      width: parent.width
      height: width
      clip: true

      Rectangle {
        anchors.fill: parent
        color: Theme.dim(Theme.glow, 0.3)
      }
      Rectangle {
        y: drum.middle - height / 2
        width: parent.width
        height: 0.36 * width
        color: Theme.lamp
      }
      Repeater {
        model: 6
        Words {
          id: name
          required property int index
          readonly property int number: Math.floor(draw.place) + index - 2
          readonly property real away: draw.place - number
          readonly property bool isScenery: away !== 0
          readonly property real near: Math.max(0, 1 - Math.abs(away))
          objectName: away === 0 ? "drawnGame" : ""
          x: 0.12 * drum.width
          y: drum.middle - height / 2 + drum.width * (0.125 * away + 0.125 * Math.max(-1, Math.min(1, away)))
          width: drum.room.width
          height: drum.room.height
          scale: 0.5 + 0.5 * near - 0.06 * Math.abs(away)
          horizontalAlignment: Text.AlignHCenter
          verticalAlignment: Text.AlignVCenter
          elide: Text.ElideNone
          lineHeight: 0.85
          text: GroupWords.linesOf(draw.words[(number % draw.words.length + draw.words.length) % draw.words.length] ?? "", near > 0.3 ? width / font.pixelSize : Infinity)
          color: near > 0.3 ? Theme.ink : Theme.quiet
          opacity: Math.min(1, 1.4 - 0.4 * Math.abs(away), 3 - Math.abs(away))
          font.pixelSize: drum.letters
        }
      }
      Repeater {
        model: 2
        Rectangle {
          required property int index
          x: index * drum.width - width / 2
          y: drum.middle - height / 2
          width: 0.12 * drum.width
          height: width
          rotation: 45
          antialiasing: true
          color: Theme.ink
        }
      }
    }
  }
  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap
    TitleRow {
      Layout.fillWidth: true
      title: Texts.game + " " + draw.number + "/8"
    }
    RowLayout {
      Layout.fillHeight: false
      spacing: Theme.wire
      Repeater {
        model: 8
        Rectangle {
          required property int index
          Layout.fillWidth: true
          Layout.preferredHeight: Theme.gap
          color: index + 1 === draw.number ? Theme.lamp : index < draw.number ? Theme.dim(Theme.glow, 0.62) : Theme.field
        }
      }
    }
    Item {
      Layout.fillWidth: true
      Layout.fillHeight: true
      Row {
        id: atStake
        readonly property real size: Math.min(0.7 * parent.height, (draw.stake < 0 ? 0.44 : 0.5) * parent.width)
        anchors {
          centerIn: parent
          verticalCenterOffset: 0.2 * size
        }
        spacing: 0.1 * size
        DrinkMug {
          width: atStake.size
          level: stakeCup.cups
          pouring: stakeCup.pouring
        }
        Figures {
          objectName: "stake"
          y: 0.57 * atStake.size - height / 2
          size: 0.74 * atStake.size
          text: draw.stake < 0 ? "+ ?" : "+" + draw.stake
        }
      }
    }
    Words {
      Layout.alignment: Qt.AlignHCenter
      Layout.bottomMargin: Theme.gap
      text: Texts.fill(Texts.drawnRounds, draw.rounds)
      font.pixelSize: Theme.heading
    }
    DrinkStrip {
      Layout.fillWidth: true
      named: true
      sides: draw.sides
    }
  }
}
