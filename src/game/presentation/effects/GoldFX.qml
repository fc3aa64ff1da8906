import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// A coin with the amount that was won. It springs up when its controller plays; set its height.
Rectangle {
  id: coin
  property alias controller: controller
  visible: controller.goldText !== ""
  implicitHeight: Theme.touch
  implicitWidth: Math.max(height, amount.width + height / 2)
  radius: height / 2
  color: Theme.lamp

  NumberAnimation on scale {
    running: coin.visible
    from: 0
    to: 1
    duration: Theme.turn
    easing.type: Easing.OutBack
  }

  GoldFXController {
    id: controller
  }
  Figures {
    id: amount
    objectName: "goldText"
    anchors.centerIn: parent
    size: 0.5 * coin.height
    text: controller.goldText
    color: Theme.ink
  }
}
