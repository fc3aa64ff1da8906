import Darts.Ui
import Darts.Game.Framework

// Opens the RobotPanel for the selected seat. Where a game offers no robots, it says so instead.
AppButton {
  required property AIControllerUIHelper helper
  objectName: "addRobot"
  enabled: helper.canSeatRobot
  text: helper.isCanAddAI ? Texts.addRobot : Texts.robotsOff
  onTapped: helper.OpenAIPanel()
}
