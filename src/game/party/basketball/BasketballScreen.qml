import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// All five basketball games. The bull is lit, and the rim runs down in the thrower's colour.
LocalGame {
  id: scene
  objectName: "basketball"
  lampShare: 0.44
  game: GameBasketball {
    id: play
    onBallShot: (points, isMoneyBall) => hoop.shoot(points, isMoneyBall)
  }
  lamp: SportLamp {
    id: light
    readonly property int fieldsLeft: Math.ceil(20 * play.remaining)
    screen: scene.screen
    rim.colors: rim.order.slice(0, fieldsLeft).reduce((colors, number) => Object.assign(colors, {
          [number]: light.color
        }), {})

    BasketballHoop {
      id: hoop
      visible: !play.isLeadIn
      light: light.face
      name: light.side.name
      score: light.side.score
    }
    Item {
      objectName: "leadIn"
      visible: play.isLeadIn
      anchors.fill: parent

      Drawing {
        width: parent.width
        opacity: 0.25
        name: "basketball-seams"
      }
      ScoreBlock {
        name: light.side.name
        score: play.count || (light.on ? "" : light.side.score)
        ink: light.ink
        inRule: ""
        outRule: ""
      }
    }
  }

  TurnColumn {
    frame: scene
    hasSlots: false
    title.heading: play.modeName
    note: play.length

    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap

      RowLayout {
        spacing: Theme.wire
        Layout.fillHeight: false
        Layout.preferredHeight: (play.rackNumber ? 200 : 280) * Theme.unit

        BasketballField {
          objectName: "ballsLeft"
          visible: figure !== ""
          figure: play.ballsLeft
          word: Texts.ballsLeft
          isLit: !play.isLeadIn
        }
        BasketballField {
          objectName: "clock"
          figure: play.seconds
          word: Texts.clockSeconds
        }
        BasketballField {
          objectName: "rackNumber"
          visible: play.rackNumber > 0
          figure: play.rackNumber
          word: Texts.rack
        }
        BasketballField {
          objectName: "basketValue"
          visible: play.rackNumber === 0 && play.ballsLeft === ""
          figure: play.basketValue
          word: Texts.perBasket
          isLit: !play.isLeadIn
        }
      }
      BasketballRack {
        visible: play.rackNumber > 0
        balls: play.rack
      }
      BasketballStanding {
        screen: scene.screen
        order: play.standing
      }
      RowLayout {
        objectName: "best"
        visible: play.bestName !== ""
        Layout.fillHeight: false

        FitWords {
          objectName: "name"
          Layout.fillWidth: true
          text: Texts.fill(Texts.bestScoreBy, play.bestName)
          color: Theme.quiet
        }
        Figures {
          objectName: "score"
          size: Theme.body
          text: play.bestScore
          color: Theme.quiet
        }
      }
    }
  }
}
