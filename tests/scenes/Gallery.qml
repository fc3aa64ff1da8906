pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui

// All templates in their states, a page for each family. Tests read what was pressed from `events`.
Item {
  id: gallery
  objectName: "gallery"
  property string page: "buttons"
  property string events
  property int choice: 1
  property int volume: 7
  property bool asking
  readonly property string longName: "Maximiliane von Hohenberg-Sch."

  function note(event: string) {
    events += event + ";";
  }

  component Page: Arena {
    property string name
    anchors.fill: parent
    visible: name === gallery.page
    onWentBack: gallery.note("back")
  }
  component Wide: AppButton {
    Layout.fillWidth: true
    Layout.preferredWidth: 1
    objectName: text.toLowerCase()
    onTapped: gallery.note(objectName)
  }
  component Pair: RowLayout {
    spacing: Theme.wire
  }
  component Card: PlayerCard {
    Layout.fillWidth: true
    Layout.fillHeight: true
    detail: kind
  }

  Page {
    name: "buttons"
    inHand: true
    lamp: Lamp {
      objectName: "lamp"
      anchors.fill: parent
      action: "Save"
      share: gallery.volume / 10
      onTapped: gallery.note("lamp")
      LampText {
        figure: 10 * gallery.volume
        below: "Volume"
      }
    }
    Rows {
      objectName: "rows"
      anchors.fill: parent
      TabBar {
        tabs: ["01", "Cricket", "Party"]
        onPicked: index => current = index
      }
      ToggleGroup {
        objectName: "group"
        choices: ["301", "501", "701", "901"]
        disabled: [3]
        chosen: gallery.choice
        onPicked: index => gallery.choice = index
        onToggled: (index, on) => gallery.note((on ? "on " : "off ") + index)
      }
      Pair {
        Wide {
          kind: "primary"
          text: "Primary"
        }
        Wide {
          text: "Secondary"
        }
        Wide {
          text: "Disabled"
          enabled: false
        }
      }
      Level {
        title: "Volume of the music and of the caller"
        value: gallery.volume
        onMoved: value => gallery.volume = value
      }
      Stepper {
        title: "Rounds"
        value: "1"
        canLess: false
        onStepped: by => gallery.note("step " + by)
      }
      Pair {
        InputField {
          objectName: "nickname"
          label: "Nickname"
          onEdited: text => gallery.note(text)
        }
        DropDown {
          objectName: "year"
          label: "Year"
          choices: Array.from(Array(80), (_, index) => String(2020 - index))
          chosen: gallery.choice
          onPicked: index => gallery.choice = index
        }
      }
      InputField {
        label: "Password"
        secret: true
        text: "1234567"
        error: "Not the same"
      }
      ButtonRow {
        Layout.fillWidth: true
        texts: ["Defaults", "Auf allen Geräten abmelden"]
        names: ["defaults", "last"]
      }
    }
  }
  Page {
    name: "game"
    back: "×"
    lamp: Lamp {
      objectName: "gameLamp"
      anchors.fill: parent
      color: Theme.players[0]
      lit: ["T20"]
      hit: "D16"
      rim.colors: ({
          "6": Theme.players[3],
          "10": "#3fd17c"
        })
      ScoreBlock {
        name: gallery.longName
        score: "100"
        average: "Avg 58.3"
      }
    }
    ColumnLayout {
      anchors.fill: parent
      spacing: Theme.gap
      TitleRow {
        Layout.fillWidth: true
        title: "Round 3"
        note: "501"
      }
      DartSlots {
        Layout.fillWidth: true
        color: Theme.players[0]
        thrown: ["T20"]
        aims: ["T20", "BULL"]
      }
      Card {
        player: Theme.players[1]
        name: gallery.longName
        score: "1501"
      }
      Card {
        kind: "seat"
        player: Theme.players[2]
        name: "山田さん"
        score: "3"
      }
      Card {
        kind: "next"
        player: Theme.players[3]
        name: "<b>Emma</b>"
        score: "224"
      }
    }
  }
  Page {
    name: "marks"
    inHand: true
    lamp: CricketTable {
      anchors.fill: parent
      anchors.leftMargin: Theme.touch
      room: parent.height
      targets: ["20", "19", "18", "17", "16", "15", "BULL"]
      sealed: [true]
      players: [Theme.players[0], Theme.players[1]]
      marks: [[3, 3, 2, 1], [3, 1, 3, 0, 2]]
      thrower: 0
    }
    Rows {
      anchors.fill: parent
      PlayerTabs {
        Layout.fillWidth: true
        players: [["All", "", Theme.lamp], ["Alex", "501", Theme.players[0]], [gallery.longName, "301", Theme.players[1]]]
        onPicked: index => chosen = index
      }
      RoundTable {
        Layout.fillWidth: true
        heads: [1, 2, 3, 4, 5, 6, 7, 8]
        scores: [[60, 180], [45, 26]]
        players: Theme.players
      }
      FieldRow {
        Layout.fillWidth: true
        fields: [["12", "marks", Theme.field], ["1234.56", "points", Theme.players[2]]]
      }
      Pair {
        MarkField {
          Layout.fillWidth: true
          number: "20"
          hits: 2
        }
        Photo {
          Layout.preferredWidth: Theme.touch
          Layout.preferredHeight: Theme.touch
          objectName: "photo"
          name: "émile"
          color: Theme.players[0]
        }
        Photo {
          Layout.preferredWidth: Theme.touch
          Layout.preferredHeight: Theme.touch
          color: Theme.players[1]
        }
      }
      ListRow {
        title: gallery.longName
        detail: "Avg 64.2"
        value: "32"
      }
      ListRow {
        title: "Chosen"
        note: "Connected"
        chosen: true
      }
    }
  }
  Page {
    name: "tables"
    title: "Tables"
    GridLayout {
      anchors.fill: parent
      columns: Theme.portrait ? 1 : 3
      columnSpacing: Theme.space
      rowSpacing: Theme.space
      FigureTable {
        Layout.preferredWidth: 3
        Layout.preferredHeight: 1
        heads: ["", "01", "Cricket"]
        shares: [3, 2, 2]
        sorted: 1
        own: 2
        rows: Array.from(Array(200), (_, index) => ["Player " + index, (60 - index / 7).toFixed(2), "3.91"])
      }
      Bars {
        Layout.preferredWidth: 3
        Layout.preferredHeight: 1
        Layout.fillWidth: true
        Layout.fillHeight: true
        days: [["14 Dec", "64.2"], ["11 Dec", "0"], ["8 Dec", "101.7"], ["3 Dec", "49.8"]]
        step: 30
        onPicked: index => currentIndex = index
      }
      Tile {
        Layout.preferredWidth: 2
        Layout.preferredHeight: 1
        Layout.fillWidth: true
        Layout.fillHeight: true
        name: "Classic"
        Board {
          anchors.fill: parent
          anchors.margins: Theme.gap
          dark: Theme.fieldPressed
          lit: ["T20", "D16", "BULL"]
          litColor: Theme.players[0]
        }
      }
    }
  }
  Page {
    name: "hand"
    lamp: TouchBoard {
      objectName: "touchBoard"
      anchors.fill: parent
    }
    NumberPad {
      anchors.fill: parent
      onEntered: score => gallery.note(score)
    }
  }
  Page {
    name: "cover"
    lamp: Lamp {
      objectName: "searching"
      anchors.fill: parent
      on: false
      chasing: true
      action: "Stop"
    }
    Pressable {
      onTapped: gallery.note("under")
    }
    Panel {
      objectName: "panel"
      width: parent.width
      height: parent.height / 2
      Words {
        text: "Panel"
      }
    }
    AppButton {
      objectName: "over"
      anchors.bottom: parent.bottom
      text: "Over"
      onTapped: gallery.note("over")
    }
  }
  StartShow {
    visible: gallery.page === "start"
    title: "Count-Up"
    note: "Double out"
    players: Array.from([gallery.longName, "Emma", "Robin", gallery.longName], (name, seat) => [name, "Avg 58.3", Theme.players[seat]])
  }
  AwardShow {
    shown: gallery.page === "award"
    title: "Three in the black"
    score: "150"
    darts: ["BULL", "BULL", "BULL"]
    color: Theme.players[0]
    onCovered: gallery.note("covered")
    onFinished: gallery.note("finished")
  }
  DialogBox {
    visible: gallery.asking
    title: "Add player"
    text: "A guest needs nothing but a name."
    answers: ["Add", "Cancel"]
    onAnswered: index => gallery.note("answer " + index)
    InputField {
      objectName: "guestName"
      label: "Nickname"
      text: "Yuki"
      inMessage: true
    }
  }
}
