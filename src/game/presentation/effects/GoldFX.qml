import QtQuick
import Darts.Ui
import Darts.Game.Presentation

// A coin with the amount that was won. It springs up when that comes, which may be after its screen has opened. Set its size.
Rectangle {
  id: coin
  property int coins
  property real size: Theme.heading
  visible: controller.goldText !== ""
  implicitHeight: size
  implicitWidth: Math.max(size, amount.width + size / 2)
  radius: height / 2
  color: Theme.lamp
  onCoinsChanged: show()
  Component.onCompleted: show()

  function show() {
    if (coins)
      controller.Play(coins);
  }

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
    size: 0.5 * coin.size
    text: controller.goldText
    color: Theme.ink
  }
}
