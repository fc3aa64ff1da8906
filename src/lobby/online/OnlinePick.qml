pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game

// The choice of one of five games and the bull, for any lobby. What Next leads to is its owner's business.
Arena {
  id: pick
  property var games: []  // each {name, rule}
  property int chosen
  property bool hasBull: true
  property bool isBullOff  // the chosen game has no bull rule
  property bool hasRules: true
  property bool isBull2550
  property bool isWaiting
  signal picked(int index)
  signal bullPicked(bool is2550)
  signal rulesAsked
  signal wentOn
  objectName: "onlinePick"
  inHand: true
  lamp: GameLamp {
    objectName: "next"
    name: pick.games[pick.chosen]?.name ?? ""
    players: 2
    chasing: pick.isWaiting
    action: Texts.nextStep
    onTapped: pick.wentOn()
  }

  ColumnLayout {
    anchors.fill: parent
    spacing: Theme.gap

    Column {
      id: list
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.preferredWidth: 1
      Layout.preferredHeight: 1

      Repeater {
        model: pick.games.length

        ListRow {
          required property int index
          objectName: "pick" + (index + 1)
          width: list.width
          height: list.height / pick.games.length
          title: pick.games[index].name
          note: pick.games[index].rule
          chosen: index === pick.chosen
          onTapped: pick.picked(index)
        }
      }
    }
    ToggleGroup {
      visible: pick.hasBull
      title: Texts.bull
      choices: ["25/50", "50/50"]
      names: ["bull2550", "bull5050"]
      disabled: pick.isBullOff ? [0, 1] : []
      chosen: pick.isBullOff ? -1 : pick.isBull2550 ? 0 : 1
      onPicked: index => pick.bullPicked(index === 0)
    }
    AppButton {
      objectName: "howToPlay"
      visible: pick.hasRules
      Layout.fillWidth: true
      text: Texts.howToPlay
      onTapped: pick.rulesAsked()
    }
  }
}
