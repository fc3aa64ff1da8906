pragma ComponentBehavior: Bound
import QtQuick
import Darts.Shell
import Darts.Game.Presentation

// A game screen that is given its game: it wires the frame, the menu and the rounds to whoever runs it.
GameScreen {
  id: stage
  required property GameRunner game
  property Component rulePanel  // the menu offers it only if there is one
  property alias isRulePanelOpen: options.isSettingOpen
  property int litAbove: 90  // a round of more points shines in the strip of rounds
  readonly property string ownScore: promptScores[screen.throwingSide] ?? ""  // the thrower's, where it is no plain number
  screen: game.screen
  onUndoAsked: game.DoBack()
  onBounceOutAsked: game.DoBounce()
  onNextAsked: game.DoNextPlayer()
  onStartSkipped: game.HideNotices()
  onFilmSkipped: game.SkipFilm()
  onMenuAsked: options.ShowOption()
  onRulesAsked: options.ShowInfo()

  panels: [
    Repeater {
      model: rounds.isOpen ? 1 : 0
      RoundsPanel {
        name: rounds.name
        score: stage.ownScore || rounds.score
        player: rounds.color
        rows: rounds.rows
        onWentBack: rounds.DoCloseGameData()
      }
    },
    Repeater {
      model: options.isSettingOpen ? 1 : 0
      delegate: stage.rulePanel
    },
    Binding {
      target: stage.game
      property: "isBehindPanel"
      value: options.isSettingOpen || rounds.isOpen
    },
    GameData {
      id: rounds
      game: stage.game
    },
    WindowsButtonController {
      id: options
      game: stage.game
      gameData: rounds
      hasSetting: stage.rulePanel !== null
    },
    MessageTemplate {
      kind: Messages.Options
      view: GameMenu {
        screen: stage.screen
        score: stage.ownScore || side.score
        lampShare: Math.min(stage.lampShare, 0.5)
      }
    }
  ]
}
