import QtQuick
import Darts.Ui
import Darts.Game

// A player of Over who is waiting: his lives, and his tower of this round.
Item {
  id: rival
  property string name
  property color color: Theme.lamp
  property int lives
  property int room: 7
  property int total
  property string sum  // of the whole game, where it has one
  readonly property bool isLine: height < 105 * Theme.unit  // the balls beside the name

  FitWords {
    id: who
    y: rival.isLine ? (rival.height - height) / 2 : (rival.height - height - balls.height) / 2 - Theme.wire
    width: rival.width * (rival.isLine ? 0.21 : rival.sum ? 0.3 : 0.55)
    height: 1.21 * font.pixelSize
    verticalAlignment: Text.AlignVCenter
    text: rival.name
    color: rival.color
    font.pixelSize: Math.max(1, Math.min(Theme.heading, rival.height * (rival.isLine ? 0.7 : 0.46)))
  }
  FitWords {
    visible: rival.sum !== ""
    x: (rival.isLine ? balls.x + balls.width : who.contentWidth) + Theme.gap
    anchors.baseline: who.baseline
    width: tower.x - x
    text: Texts.total + " " + rival.sum
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }
  OverLives {
    id: balls
    x: rival.isLine ? 0.22 * rival.width : 0
    y: rival.isLine ? (rival.height - height) / 2 : who.y + who.height + Theme.wire
    height: rival.isLine ? Math.min(0.42 * rival.height, 0.045 * rival.width) : Math.min(0.3 * rival.height, 0.062 * rival.width)
    lives: rival.lives
    room: rival.room
    color: rival.color
  }
  OverTower {
    id: tower
    x: rival.width - 1.55 * figure.size - width - Theme.gap
    y: figure.y + figure.height - height + Theme.wire
    width: 0.8 * figure.size
    height: 1.25 * figure.size
    total: rival.total
    color: Theme.dim(rival.color, 0.7)
  }
  Figures {
    id: figure
    objectName: "total"
    x: rival.width - width
    y: (rival.height - height) / 2 + 0.08 * height
    size: Math.min(0.64 * rival.height, 120 * Theme.unit, 0.16 * rival.width)
    text: rival.total
    color: rival.color
  }
}
