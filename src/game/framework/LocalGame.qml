pragma ComponentBehavior: Bound
import QtQuick
import Darts.Shell
import Darts.Game.Framework

// The root of a local game's scene: it wires the frame, the menu and the rounds to the game.
GameScreen {
  id: local
  required property GameBase game
  property alias rulePanel: rulePlace.data  // the menu offers it only if there is one
  property alias isRulePanelOpen: options.isSettingOpen
  screen: game.screen
  onUndoAsked: game.DoBack()
  onBounceOutAsked: game.DoBounce()
  onNextAsked: game.DoNextPlayer()
  onStartSkipped: game.HideNotices()
  onFilmSkipped: game.DoPassKey()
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
      target: local.game
      property: "isBehindPanel"
      value: options.isSettingOpen || rounds.isOpen
    },
    GameData {
      id: rounds
    },
    WindowsButtonController {
      id: options
      game: local.game
      gameData: rounds
      hasSetting: rulePlace.children.length > 0
    },
    MessageTemplate {
      kind: Messages.Options
      view: GameMenu {
        screen: local.screen
        lampShare: Math.min(local.lampShare, 0.5)
      }
    }
  ]
}
