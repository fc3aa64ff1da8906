pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Shell
import Darts.Game.Presentation

// The options of a running game. Its lamp stays where it was, and leads back: that is the request's first answer.
Arena {
  id: menu
  required property MessageRequest request
  required property GameScreenState screen
  readonly property SideState side: screen.sides[screen.throwingSide]
  property string score: side.score
  readonly property var notes: ({
      "BACKONEDART": screen.darts[screen.darts.length - 1],
      "GAMEDATA": screen.round + (screen.roundLimit > 0 ? "/" + screen.roundLimit : ""),
      "OPENSETTING": GameWords.rules(screen)
    })
  objectName: "TemplateOptions"
  anchors.fill: parent
  onWentBack: request.Press(0)

  lamp: Lamp {
    objectName: menu.request.names[0]
    anchors.fill: parent
    color: Theme.players[menu.side.color]
    action: menu.request.labels[0]
    onTapped: menu.request.Press(0)

    LampText {
      above: menu.side.name
      figure: menu.score
      below: GameWords.average(menu.screen, menu.side)
    }
  }

  ColumnLayout {
    anchors.fill: parent
    spacing: 0

    Repeater {
      model: menu.request.labels.length - 1
      ListRow {
        required property int index
        objectName: menu.request.names[index + 1]
        Layout.fillHeight: true
        title: menu.request.labels[index + 1]
        leastTitle: GroupWords.least
        note: menu.notes[objectName] ?? menu.request.states[index + 1]
        onTapped: menu.request.Press(index + 1)
      }
    }
  }
}
