pragma ComponentBehavior: Bound
import QtQuick
import Darts.Ui
import Darts.Game

// The lamp is the slot machine: who, more or less, how many cups. The lever starts the reels, and the lit bulb stands over the one that the next dart stops.
Item {
  id: machine
  required property GameDrink game
  readonly property int reel: game.screen.darts.length  // the one to stop
  readonly property var pictures: [Array.from(game.sides).concat(game.screen.isTeams ? [] : [null]), ["+", "-"], [0, 1, 2, 3]]  // null is everybody
  property real pull  // the lever
  anchors.fill: parent

  component Bar: Rectangle {
    anchors.centerIn: parent
    width: 0.7 * parent.width
    height: 0.2 * parent.width
    color: Theme.ink
  }

  SequentialAnimation on pull {
    running: !machine.game.screen.areDartsHeld
    alwaysRunToEnd: true
    NumberAnimation {
      to: 1
      duration: Theme.turn / 2
    }
    NumberAnimation {
      to: 0
      duration: Theme.turn / 2
    }
  }

  SubGameLamp {
    id: lamp
    game: machine.game
    foot: game.verdict || (isOpen ? Texts.throwNow : "")
    chasing: game.verdict !== ""

    Item {
      id: housing
      readonly property bool isScenery: true
      y: 0.19 * parent.height
      width: parent.width
      height: 0.59 * parent.height

      Rectangle {
        y: 0.085 * parent.width
        width: parent.width
        height: parent.height
        color: Theme.ink
      }
      Repeater {
        model: 3
        Item {
          id: reel
          required property int index
          readonly property real place: machine.game.readings[index] ?? 0
          readonly property var pictures: machine.pictures[index]
          x: (0.5 + 0.28 * (index - 1)) * housing.width - width / 2
          width: 0.265 * housing.width
          height: housing.height

          Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 0.27 * parent.width
            height: width
            radius: width / 2
            color: reel.index === machine.reel || machine.game.verdict ? Theme.lamp : Theme.dim(lamp.color, 0.55)
          }
          Rectangle {
            id: window
            y: 0.1 * housing.width
            width: parent.width
            height: parent.height - y - 0.015 * housing.width
            color: Theme.lamp
            clip: true

            Repeater {
              model: 4
              Item {
                id: cell
                required property int index
                readonly property int number: Math.floor(reel.place) + index - 1
                readonly property var picture: reel.pictures[(number + reel.pictures.length) % reel.pictures.length]
                y: (window.height - height) / 2 + (reel.place - number) * height
                width: window.width
                height: width

                Photo {
                  visible: reel.index === 0
                  anchors.centerIn: parent
                  width: 0.86 * parent.width
                  name: cell.picture?.players?.[0].name ?? ""
                  source: cell.picture?.players?.[0].photo ?? ""
                  guest: false
                  color: Theme.players[cell.picture?.color] ?? "transparent"
                  Grid {
                    visible: cell.picture === null
                    columns: 2
                    Repeater {
                      model: 4
                      Rectangle {
                        required property int index
                        width: 0.43 * cell.width
                        height: width
                        color: Theme.players[index % machine.game.sides.length]
                      }
                    }
                  }
                  Figures {
                    visible: cell.picture === null
                    anchors.centerIn: parent
                    size: 0.5 * parent.height
                    text: "ALL"
                    color: Theme.ink
                  }
                }
                Bar {
                  visible: reel.index === 1
                }
                Bar {
                  visible: cell.picture === "+"
                  rotation: 90
                }
                DrinkMug {
                  visible: reel.index === 2
                  anchors.centerIn: parent
                  width: 0.86 * parent.width
                  level: reel.index === 2 ? cell.picture : 0
                  glass: Theme.ink
                  hollow: Theme.lamp
                  foam: Theme.lampPressed
                  notched: false
                  Figures {
                    x: 0.38 * parent.width - width / 2
                    y: 0.36 * parent.height
                    size: 0.46 * parent.height
                    text: reel.index === 2 ? cell.picture : ""
                    color: Theme.ink
                  }
                }
              }
            }
            // Above and below the line that counts, the reel turns away from the light.
            Repeater {
              model: 2
              Rectangle {
                required property int index
                y: index * (window.height - height)
                width: window.width
                height: (window.height - window.width) / 2
                color: Qt.alpha(Theme.ink, reel.index < machine.reel ? 0.8 : 0.35)
              }
            }
          }
        }
      }
    }
  }
  Item {
    id: lever
    x: 0.88 * parent.width
    y: 0.52 * parent.height
    width: 0.135 * parent.width
    readonly property real reach: 1.7 * width * Math.cos(Math.PI * 0.8 * machine.pull)

    Rectangle {
      y: -height / 2
      width: 0.85 * lever.width
      height: 0.36 * lever.width
      color: Theme.quiet
    }
    Rectangle {
      x: 0.76 * lever.width - width / 2
      y: Math.min(0, -lever.reach)
      width: 0.18 * lever.width
      height: Math.abs(lever.reach)
      color: Theme.quiet
    }
    Rectangle {
      x: 0.76 * lever.width - width / 2
      y: -lever.reach - height / 2
      width: 0.66 * lever.width
      height: width
      radius: width / 2
      color: lamp.color
    }
  }
}
