pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The lamp holds the chosen game and leads on; the column changes the game. On a wide screen the players stand below the lamp,
// which counts them.
Arena {
  id: page
  readonly property CreateGameParamController controller: choice
  objectName: "chooseGame"
  inHand: true
  lampShare: 0.37
  foot: Theme.touch
  footWidth: 5 * (Theme.touch + Theme.wire)  // a finger each, also below a small lamp
  onWentBack: choice.DoBack()
  lamp: GameLamp {
    objectName: "next"
    name: choice.gameName
    rules: choice.rules
    players: choice.players
    isTeams: choice.isTeams
    lit: choice.aims
    action: Texts.nextStep
    isActionFaint: choice.isCutOff && !choice.isPartyPath
    onTapped: choice.DoNext()
  }

  CreateGameParamController {
    id: choice
  }
  Loader {
    id: offline
    parent: page
    x: (Theme.portrait ? Theme.safe.right : page.footPlace.x + page.footPlace.width) - width
    y: Theme.safe.y
    source: choice.standaloneSwitch

    Connections {
      target: offline.item
      function onSwitched() {
        choice.FollowServer();
      }
    }
  }
  ToggleGroup {
    parent: page.hasFoot ? page.footPlace : playersRow
    anchors.horizontalCenter: parent.horizontalCenter
    width: Math.max(parent.width, page.footWidth)
    choices: ["1", "2", "3", "4", Texts.twoAgainstTwo]
    names: ["players1", "players2", "players3", "players4", "teams"]
    chosen: choice.lineUp
    disabled: choice.refusedLineUps
    onPicked: index => choice.setPlayerCount_index(index)
  }
  ColumnLayout {
    anchors.fill: parent
    anchors.topMargin: -Theme.gap
    spacing: Theme.gap

    TabBar {
      objectName: "tabs"
      perLine: tabs.length === 5 ? 3 : 4  // none stands alone in its line
      between: 1.5 * Theme.gap
      tabs: choice.tabNames
      names: Array.from(choice.tabs).map(index => "tab" + index)
      dimmed: choice.accountTabs
      current: Array.from(choice.tabs).indexOf(choice.tab)
      onPicked: index => choice.setGameSelected_Title_index(choice.tabs[index])
    }
    GameGrid {
      visible: !choice.isMatch
      Layout.maximumHeight: choice.hasHardMode ? 1.5 * Theme.touch : Infinity
      games: choice.games
      chosen: choice.game
      onPicked: index => index === choice.game || choice.setGameSelected_index(index)
    }
    Repeater {
      model: choice.isMatch ? 1 : 0

      MatchTab {
        choice: page.controller
      }
    }
    Repeater {
      model: choice.hasHardMode ? 1 : 0

      ToggleGroup {
        title: Texts.difficulty
        choices: [Texts.normalDifficulty, Texts.hardDifficulty]
        names: ["normal", "hard"]
        chosen: choice.isHard ? 1 : 0
        onPicked: index => choice.SetHard(index === 1)
      }
    }
    Item {
      visible: choice.hasHardMode
      Layout.fillHeight: true
    }
    Item {
      id: playersRow
      visible: !page.hasFoot
      Layout.fillWidth: true
      Layout.preferredHeight: Theme.touch
    }
    ButtonRow {
      id: buttons
      Layout.fillWidth: true
      texts: choice.hasRules ? [Texts.howToPlay, Texts.quickStart] : [Texts.quickStart]
      names: choice.hasRules ? ["howToPlay", "quickStart"] : ["quickStart"]
      others: (choice.offersPartyPath ? [Texts.clubMode] : []).concat(choice.offersPartyOnline ? [Texts.online] : [])
      onTapped: index => names[index] === "quickStart" ? choice.DoQuickStart() : choice.ShowHowToPlay()

      Repeater {
        model: choice.offersPartyPath ? 1 : 0

        ToggleChip {
          objectName: "partyEngine"
          Layout.fillWidth: true
          Layout.fillHeight: true
          Layout.preferredWidth: 1
          size: buttons.size
          text: Texts.clubMode
          chosen: choice.isPartyPath
          onTapped: choice.SetPartyPath(!chosen)
        }
      }
      Repeater {
        model: choice.offersPartyOnline ? 1 : 0

        ToggleChip {
          objectName: "partyOnline"
          Layout.fillWidth: true
          Layout.fillHeight: true
          Layout.preferredWidth: 1
          size: buttons.size
          text: Texts.online
          sound: "submit"
          onTapped: choice.DoPartyOnline()
        }
      }
    }
  }
}
