import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The lamp holds the chosen game and leads on; the column changes game and number of players.
Arena {
  id: page
  readonly property bool isCrowded: choice.games.length > 8  // the games get all the room that can be spared
  objectName: "chooseGame"
  inHand: true
  onWentBack: choice.DoBack()
  lamp: GameLamp {
    objectName: "next"
    name: choice.gameName
    rules: choice.rules
    players: choice.players
    isTeams: choice.isTeams
    lit: choice.aims
    action: Texts.next
    isActionFaint: choice.isCutOff && !choice.isPartyPath
    onTapped: choice.DoNext()
  }

  CreateGameParamController {
    id: choice
  }
  Loader {
    id: offline
    parent: page
    x: Theme.portrait ? Theme.safe.right - width : Theme.safe.x
    y: Theme.portrait ? Theme.safe.y : Theme.safe.bottom - height
    source: choice.standaloneSwitch

    Connections {
      target: offline.item
      function onSwitched() {
        choice.FollowServer();
      }
    }
  }
  ColumnLayout {
    anchors.fill: parent
    anchors.topMargin: -Theme.gap
    spacing: 0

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
      games: choice.games
      leastColumns: choice.columns
      chosen: choice.game
      onPicked: index => index === choice.game || choice.setGameSelected_index(index)
    }
    MatchTab {
      visible: choice.isMatch
      choice: choice
    }
    ToggleGroup {
      visible: choice.hasHardMode
      Layout.topMargin: Theme.gap
      title: Texts.difficulty
      choices: [Texts.normalDifficulty, Texts.hardDifficulty]
      names: ["normal", "hard"]
      chosen: choice.isHard ? 1 : 0
      onPicked: index => choice.SetHard(index === 1)
    }
    Words {
      visible: !page.isCrowded
      Layout.topMargin: Theme.gap
      Layout.bottomMargin: Theme.gap / 2
      text: Texts.howManyPlayers
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
    ToggleGroup {
      Layout.topMargin: page.isCrowded ? Theme.gap : 0
      choices: ["1", "2", "3", "4", Texts.twoAgainstTwo]
      names: ["players1", "players2", "players3", "players4", "teams"]
      chosen: choice.lineUp
      disabled: choice.refusedLineUps
      onPicked: index => choice.setPlayerCount_index(index)
    }
    ButtonRow {
      Layout.topMargin: page.isCrowded ? Theme.gap : Theme.space
      Layout.fillWidth: true
      texts: choice.hasRules ? [Texts.howToPlay, Texts.quickStart] : [Texts.quickStart]
      names: choice.hasRules ? ["howToPlay", "quickStart"] : ["quickStart"]
      onTapped: index => names[index] === "quickStart" ? choice.DoQuickStart() : choice.ShowHowToPlay()

      ToggleChip {
        objectName: "partyEngine"
        visible: choice.offersPartyPath
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredWidth: 1
        text: Texts.clubMode
        chosen: choice.isPartyPath
        onTapped: choice.SetPartyPath(!chosen)
      }
      ToggleChip {
        objectName: "partyOnline"
        visible: choice.offersPartyOnline
        Layout.fillWidth: true
        Layout.fillHeight: true
        Layout.preferredWidth: 1
        text: Texts.online
        sound: "submit"
        onTapped: choice.DoPartyOnline()
      }
    }
  }
}
