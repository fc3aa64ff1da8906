import QtQuick
import Darts.Ui
import Darts.Game

Rectangle {
  color: Theme.arena

  AIControllerUIHelper {
    id: robots
  }
  RobotButton {
    anchors.centerIn: parent
    helper: robots
  }
  RobotPanel {
    anchors.fill: parent
    helper: robots
  }
}
