import QtQuick
import Darts.Game.Setup

ThrowOrderScreen {
  objectName: "throwOrder"
  order: controller
  canSwap: !controller.isOnline
  onSwapped: (source, target) => controller.SwitchGamePlayer(source, target)

  ThrowOrderController {
    id: controller
  }
}
