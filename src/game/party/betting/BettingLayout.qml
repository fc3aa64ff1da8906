import QtQuick
import Darts.Ui
import Darts.Game

// The screen of the betting games. The bank and the gold that rains stay in sight over bet and prompt.
LocalGame {
  id: layout
  required property BettingScreenState bets
  property alias infoLines: info.lines
  property alias hasGlitter: rain.hasGlitter
  readonly property rect lampPlace: Theme.lampPlace(lampShare, Theme.lampSize)
  signal infoTapped
  objectName: "betting"
  lampShare: 0.46
  promptFigure: bets.turnResult
  promptNote: bets.isBroke ? Texts.outOfGold : bets.resultWords ? GameWords.line([bets.resultRing || bets.resultWords, bets.resultAmount]) : ""

  lamp: GateLamp {
    screen: layout.screen
    bets: layout.bets
  }
  shows: BettingInfo {
    id: info
    visible: layout.bets.isInfoShown
    screen: layout.screen
    lampShare: layout.lampShare
    onTapped: layout.infoTapped()
  }
  panels: Item {
    anchors.fill: parent
    visible: !layout.game.isBehindPanel && !layout.screen.isStartShown && !layout.screen.isWinnerShown

    Figures {
      id: bank
      objectName: "bank"
      x: (Theme.portrait ? Theme.safe.right - Theme.space : layout.lampPlace.right) - width
      y: layout.lampPlace.bottom - height
      size: 0.85 * Theme.figure
      room: 1.8 * Theme.figure
      text: layout.bets.bank
    }
    Words {
      anchors.right: bank.right
      anchors.bottom: bank.top
      anchors.bottomMargin: Theme.wire
      text: Texts.bank
      color: Theme.quiet
      font.pixelSize: Theme.caption
    }
    GoldRain {
      id: rain
      x: layout.lampPlace.x
      y: layout.lampPlace.y
      width: layout.lampPlace.width
      height: width
      isRaining: layout.bets.isGoldRaining
    }
  }

  TurnColumn {
    frame: layout
    slots.resultSize: Theme.body

    Item {
      id: middle
      anchors.fill: parent

      GateStrip {
        id: strip
        width: parent.width
        height: visible ? 1.3 * Theme.figure : 0
        bets: layout.bets
        postColor: Theme.players[layout.screen.sides[layout.screen.throwingSide].color]
      }
      Item {
        y: strip.visible ? strip.height + Theme.gap : 0
        width: parent.width
        height: middle.height - y - (roundList.visible ? roundList.height + Theme.gap : 0)

        Standings {
          visible: !result.visible
          anchors.fill: parent
          screen: layout.screen
          hasRounds: false
        }
        BetResult {
          id: result
          anchors.fill: parent
          bets: layout.bets
        }
      }
      // A gate takes its place where a result or many players need the rest.
      RoundList {
        id: roundList
        visible: !strip.visible || layout.screen.sideCount < 3 && !result.visible
        anchors.bottom: parent.bottom
        width: parent.width
        screen: layout.screen
        sides: [layout.screen.throwingSide]
      }
    }
  }
}
