pragma ComponentBehavior: Bound
import QtQuick
import Darts.Shell
import Darts.Game.Presentation

// A game screen that is given its game: it wires the frame, the menu and the rounds to whoever runs it.
GameScreen {
  id: stage
  required property GameRunner game
  property alias rulePanel: rulePlace.data  // the menu offers it only if there is one
  property alias isRulePanelOpen: options.isSettingOpen
  screen: game.screen
  onUndoAsked: game.DoBack()
  onBounceOutAsked: game.DoBounce()
  onNextAsked: game.DoNextPlayer()
  onStartSkipped: game.HideNotices()
  onFilmSkipped: game.SkipFilm()
  onMenuAsked: options.ShowOption()
  onRulesAsked: options.ShowInfo()

  panels: [
    RoundsPanel {
      visible: rounds.isOpen
      name: rounds.name
      score: rounds.score
      player: rounds.color
      rows: rounds.rows
      onWentBack: rounds.DoCloseGameData()
    },
    Item {
      id: rulePlace
      anchors.fill: parent
      visible: options.isSettingOpen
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
      hasSetting: rulePlace.children.length > 0
    },
    MessageTemplate {
      kind: Messages.Options
      view: GameMenu {
        screen: stage.screen
        lampShare: Math.min(stage.lampShare, 0.5)
      }
    }
  ]
}
