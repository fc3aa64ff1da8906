import QtQuick
import Darts.Ui
import Darts.Game

// Baseball. The lamp is the infield; the brighter a number, the farther it sends the runners.
LocalGame {
  id: scene
  readonly property var lights: [Theme.lamp, Theme.lampPressed, Theme.dim(Theme.lampPressed, 0.76)]
  objectName: "baseball"
  lampShare: 0.42
  roundName: Texts.inning
  game: GamePartyBaseball {
    id: ball
  }
  lamp: ThrowerLamp {
    id: thrower
    screen: scene.screen
    hasScore: false
    rim.colors: Array.from(ball.numbers).reduce((all, number, place) => Object.assign(all, {
        [number]: scene.lights[place >> 1]
      }), {})

    Infield {
      game: ball
      ink: thrower.ink
    }
  }
  startFace: Item {
    objectName: "openingPanel"
    anchors.fill: parent

    FitWords {
      anchors.horizontalCenter: parent.horizontalCenter
      y: 0.2 * parent.height - height / 2
      width: 0.6 * parent.width
      horizontalAlignment: Text.AlignHCenter
      text: scene.screen.gameName
      color: Theme.ink
      font.pixelSize: 0.13 * parent.height
    }
    FieldRow {
      x: 0.06 * parent.width
      y: 0.335 * parent.height
      width: 0.88 * parent.width
      height: 0.3 * parent.height
      fields: scene.pairs([])
    }
    FitWords {
      x: 0.14 * parent.width
      y: 0.66 * parent.height
      width: 0.72 * parent.width
      height: 0.18 * parent.height
      horizontalAlignment: Text.AlignHCenter
      fontSizeMode: Text.Fit
      wrapMode: Text.Wrap
      text: Texts.baseballOpening
      color: Theme.ink
      font.pixelSize: 0.06 * parent.height
    }
  }

  function pairs(colors: var): var {
    return Array.from([0, 1, 2]).map(pair => [ball.numbers[2 * pair] + "  " + ball.numbers[2 * pair + 1], Texts.fill(pair < 2 ? Texts.bases : Texts.oneBase, 3 - pair), colors[pair]]);
  }

  TurnColumn {
    frame: scene
    hasSlots: false
    title.hasRival: true

    FieldRow {
      objectName: "numbers"
      width: parent.width
      height: darts.y - Theme.gap
      fields: scene.pairs(scene.lights)
    }
    TurnSlots {
      id: darts
      y: innings.y - height - Theme.gap
      width: parent.width
      height: 0.42 * (innings.y - Theme.gap)
      screen: scene.screen
    }
    // The newest batter's slot flashes with his call.
    Rectangle {
      readonly property bool isCalled: ball.call !== ""
      visible: isCalled && flash.color.a > 0
      x: (scene.screen.darts.length - 1) * (width + Theme.wire)
      y: darts.y
      width: (darts.width + Theme.wire) / 3 - Theme.wire
      height: darts.height
      color: flash.color
      onIsCalledChanged: if (isCalled)
        flash.Play()

      InfoUIColorEffect {
        id: flash
        originColor: Qt.alpha(Theme.lamp, 0.8)
        toColor: Qt.alpha(Theme.lamp, 0)
        dur: Theme.turn / 1000
      }
    }
    RoundList {
      id: innings
      shown: Math.min(9, heads.length)
      anchors.bottom: parent.bottom
      width: parent.width
      screen: scene.screen
    }
  }
}
