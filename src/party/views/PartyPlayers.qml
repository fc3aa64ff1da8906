pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game
import Darts.Party

// The seats of a party game, each card with its rules. While those are being set, the light is that seat's.
Arena {
  id: page
  readonly property bool hasRules: setting.hasInAndOut || setting.hasMarks
  readonly property bool hasStrip: String(setting.strip) !== ""
  readonly property var seat: setting.seats[setting.selected]
  objectName: "partyPlayers"
  inHand: true
  onWentBack: setting.DoBack()
  lamp: [
    GameLamp {
      objectName: "next"
      visible: !setting.areRulesOpen
      name: setting.gameName
      saysMatch: true
      players: setting.seats.length
      isTeams: setting.isTeams
      action: players === 2 ? Texts.nextStep : Texts.startGame
      onTapped: setting.OnNextClick()
    },
    Lamp {
      objectName: "ok"
      visible: setting.areRulesOpen
      enabled: !setting.isTyping
      anchors.fill: parent
      color: Theme.players[setting.selected]
      action: Texts.ok
      onTapped: setting.OnNextClick()

      LampText {
        above: page.seat?.name ?? ""
        figure: page.seat?.points ?? ""
        below: setting.hasMarks ? Texts.notCounted : ""
      }
    }
  ]

  component Rule: ToggleGroup {
    visible: setting.hasInAndOut
    choices: [Texts.open, Texts.dbl, Texts.master]
    names: ["open", "double", "master"]
  }

  PlayerSettingManager {
    id: setting
  }
  MainFunctionEnabler {
    id: menu
  }
  SeatList {
    id: list
    visible: !setting.areRulesOpen
    title: page.hasStrip ? "" : Texts.whoPlays
    above: !page.hasStrip ? "" : setting.isAnybodySignedIn ? Texts.stripHint : Texts.emptyStripHint
    count: setting.seats.length
    isTeams: setting.isTeams
    hasHead: page.hasStrip
    head: Loader {
      id: strip
      Layout.fillWidth: true
      Layout.topMargin: Theme.gap / 2
      source: setting.strip

      Binding {
        target: strip.item
        property: "page"
        value: page
      }
      Binding {
        target: strip.item
        property: "seated"
        value: setting.seated
      }
      Connections {
        target: strip.item

        function onPicked(slot: int) {
          setting.OnLogonPlayerSelected(slot);
        }
      }
    }
    buttons: [
      AppButton {
        objectName: "openRules"
        visible: page.hasRules
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        text: Texts.rules
        onTapped: setting.areRulesOpen = true
      },
      AppButton {
        objectName: "players"
        visible: page.hasStrip
        enabled: menu.hasPlayers
        Layout.fillWidth: true
        Layout.preferredWidth: 1
        text: Texts.partyPlayersButton
        onTapped: menu.ToPlayers()
      }
    ]

    Repeater {
      model: list.count

      SeatCard {
        id: card
        required property int index
        objectName: "seat" + index
        y: list.topOf(index)
        width: list.cardWidth
        height: list.cardHeight
        seat: setting.seats[index] ?? SeatWords.nobody
        wrapsDetail: true
        lit: (page.hasRules || page.hasStrip) && index === setting.selected

        Pressable {
          visible: page.hasRules || page.hasStrip
          anchors.rightMargin: card.width - list.width
          onTapped: card.lit && !page.hasStrip ? setting.areRulesOpen = true : setting.OnPartyPlayerSelected(card.index)
        }
      }
    }
  }
  Rows {
    id: rows
    visible: setting.areRulesOpen && !setting.isTyping
    anchors.fill: parent

    PlayerTabs {
      visible: setting.seats.length > 1
      players: Array.from(setting.seats, seat => [seat.name, seat.points, Theme.players[seat.place]])
      chosen: setting.selected
      onPicked: index => setting.OnPartyPlayerSelected(index)
    }
    Stepper {
      objectName: "handicap"
      visible: setting.maxHandicap > 0
      title: Texts.handicap
      value: setting.handicap
      canLess: setting.handicap > 0
      canMore: setting.handicap < setting.maxHandicap
      onStepped: by => setting.StepHandicap(by)
      onTapped: setting.isTyping = true
    }
    Rule {
      objectName: "in"
      title: Texts.goIn
      chosen: setting.inRule
      onPicked: index => setting.SetInRule(index)
    }
    Rule {
      objectName: "out"
      visible: setting.hasOut
      title: Texts.goOut
      chosen: setting.outRule
      onPicked: index => setting.SetOutRule(index)
    }
    GridLayout {
      visible: setting.hasMarks
      columns: 3
      rowSpacing: Theme.wire
      columnSpacing: Theme.wire

      Repeater {
        model: ["20", "19", "18", "17", "16", "15", "BULL"]

        MarkField {
          required property int index
          required property string modelData
          objectName: "mark" + number
          Layout.fillWidth: true
          Layout.fillHeight: true
          Layout.preferredWidth: 1
          Layout.columnSpan: number === "BULL" ? 3 : 1
          number: modelData
          hits: setting.marks[index] ?? 0
          player: Theme.players[setting.selected]
          onTapped: setting.PressMark(index)
        }
      }
    }
  }
  NumberPad {
    visible: setting.isTyping
    anchors.fill: parent
    onVisibleChanged: typed = ""
    onEntered: score => setting.SetHandicap(Number(score))
  }
  DefaultsButton {
    parent: page
    visible: rows.visible && setting.hasInAndOut
    onTapped: setting.ResetGameSettingView()
  }
}
