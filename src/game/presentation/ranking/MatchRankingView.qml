pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Presentation

// How a match stands. The lamp is the leader's, or plain while they are level, and leads to the next leg; the rim is shared
// out among the legs and takes their winners' colours. Once the match is won, the lamp is the winner's.
Arena {
  id: view
  property var sides: []  // two of {color, players}; a player: {name, photo, uid, country, rating, ppd, mpr, coins}
  property var legs: []   // as MatchLegRow::Of gives them
  property bool isWon
  property bool isWinnerShown
  property bool leadsOn: true  // false for a match of the past: Back is all that it offers
  property var won: [wonBy(0), wonBy(1)]  // legs
  signal wentOn
  signal playAgainAsked
  signal homeAsked

  readonly property int played: won[0] + won[1]
  readonly property int leader: won[1] > won[0] ? 1 : 0
  readonly property bool isLevel: won[0] === won[1]
  readonly property bool isTeams: playersOf(0).length > 1
  readonly property var winners: playersOf(leader).map(player => Object.assign({
        "color": sides[leader].color
      }, player))
  readonly property string verb: isTeams ? Texts.teamWinsMatch : Texts.winsMatch

  function wonBy(side: int): int {
    return Array.from(legs).filter(leg => leg.winner === side).length;
  }
  function playersOf(side: int): var {
    return Array.from(sides[side]?.players ?? []);
  }
  function nameOf(side: int): string {
    return playersOf(side).map(player => player.name).join(" · ");
  }
  function colorOf(side: int): color {
    return Theme.players[sides[side]?.color ?? 0];
  }
  function winnerAt(placeOnRim: int): int {
    return legs[Math.floor((placeOnRim + 0.5) * legs.length / 20)]?.winner ?? -1;
  }

  objectName: "matchRanking"
  back: isWinnerShown || isWon && leadsOn ? "" : "←"
  inHand: Math.max(Theme.screen.width, Theme.screen.height) < 1.7 * Theme.shortSide
  lampShare: 0.46
  lamp: [
    Lamp {
      objectName: "next"
      anchors.fill: parent
      visible: !view.isWon
      color: view.isLevel ? Theme.lamp : view.colorOf(view.leader)
      action: view.leadsOn ? Texts.fill(Texts.leg, view.played + 1) : ""
      rim.colors: Array.from(rim.order).reduce((colors, number, place) => view.winnerAt(place) < 0 ? colors : Object.assign(colors, {
            [number]: view.colorOf(view.winnerAt(place))
          }), {})
      onTapped: view.wentOn()

      LampText {
        action: view.leadsOn
        above: view.isLevel ? Texts.allSquare : Texts.fill(view.isTeams ? Texts.teamLeads : Texts.leads, view.nameOf(view.leader))
        figure: view.won[view.leader] + " : " + view.won[1 - view.leader]
        below: view.leadsOn ? Texts.fill(Texts.bestOfLegs, view.legs.length) : ""
      }
    },
    WinnerLamp {
      objectName: "playAgain"
      visible: view.isWon
      color: view.colorOf(view.leader)
      names: faces.map(player => player.name)
      verb: view.verb
      faces: view.winners
      shades: [color]
      slides: view.isWon && view.leadsOn && !view.isWinnerShown
      action: view.leadsOn ? Texts.playAgain : ""
      onTapped: view.playAgainAsked()
    }
  ]

  ColumnLayout {
    id: column
    // Few legs leave the two sides more room. Its own height would come too late.
    readonly property real roomForSides: parent.height - view.legs.length * (Theme.touch + Theme.wire) - (buttons.visible ? Theme.touch + spacing : 0) - 2.5 * spacing
    anchors.fill: parent
    spacing: Theme.gap

    Repeater {
      model: view.sides.length

      MatchSide {
        required property int index
        objectName: "side" + index
        tall: Math.max(2 * Theme.figure, Math.min(3 * Theme.figure, column.roomForSides / 2))
        players: view.playersOf(index)
        legs: view.won[index]
        color: view.colorOf(index)
      }
    }
    ScrollList {
      id: list
      objectName: "legs"
      readonly property real fitting: (height + spacing) / Theme.figure
      // Where they don't all fit, half a row shows that there are more.
      readonly property real row: count > fitting ? (height + spacing) / (Math.max(1, Math.floor(fitting - 0.5)) + 0.5) : Math.min((height + spacing) / Math.max(1, count), Theme.touch)
      readonly property real gameSize: GroupWords.sizeOf(Array.from(view.legs, leg => leg.name), 0.46 * width, Theme.caption)
      readonly property var won: Array.from(view.legs).filter(leg => view.playersOf(leg.winner).length > 0)
      readonly property real besideWinner: 0.85 * Theme.figure + Theme.space + 6 * Theme.gap + Math.max(0, ...won.map(leg => gameSize * GroupWords.widthOf(leg.name)))
      readonly property real winnerSize: GroupWords.sizeOf(won.reduce((names, leg) => names.concat(view.playersOf(leg.winner).map(player => player.name)), []), width - besideWinner, view.isTeams ? Math.min(Theme.caption, 0.4 * (row - spacing)) : Theme.body)
      Layout.fillWidth: true
      Layout.fillHeight: true
      Layout.topMargin: Theme.gap / 2
      spacing: Theme.wire
      model: view.legs
      onRowChanged: showNext.restart()
      delegate: LegRow {
        required property int index
        required property var modelData
        objectName: "leg" + index
        width: list.width
        height: list.row - list.spacing
        number: index + 1
        game: modelData.name
        gameSize: list.gameSize
        icon: modelData.icon
        winner: view.playersOf(modelData.winner).map(player => player.name).join("\n")
        winnerSize: list.winnerSize
        winnerColor: view.colorOf(modelData.winner)
        isNext: index === view.played && view.leadsOn && !view.isWon
        isInView: y + height / 2 > list.contentY && y + height / 2 < list.contentY + list.height
      }

      Timer {
        id: showNext
        interval: 1  // once the rows have their size
        onTriggered: list.positionViewAtIndex(Math.min(view.played, list.count - 1), ListView.Center)
      }
    }
    ButtonRow {
      id: buttons
      visible: view.isWon && view.leadsOn
      Layout.fillWidth: true
      texts: [Texts.newGame, Texts.toHome]
      names: ["leave", "toHome"]
      sound: "back"
      onTapped: index => index === 0 ? view.wentBack() : view.homeAsked()
    }
  }
  WinnerShow {
    parent: view
    visible: view.isWinnerShown
    lampShare: view.lampShare
    winners: view.winners
    verb: view.verb
    figure: view.won[view.leader] + " : " + view.won[1 - view.leader]
    note: Texts.fill(Texts.bestOfLegs, view.legs.length)
  }
}
