import QtQuick
import QtQuick.Layouts
import Darts.Ui

// A leg of a match: in its winner's colour, lit if it is the next one, else grey.
Rectangle {
  id: row
  property int number
  property string game
  property real gameSize: Theme.caption
  property alias icon: icon.name
  property string winner  // empty until it is won; a team's players take a line each
  property real winnerSize: Theme.body
  property color winnerColor
  property bool isNext
  property bool isInView: true  // the software renderer doesn't clip an icon that lies wholly outside its list
  readonly property color ink: isNext ? Theme.ink : winner ? winnerColor : Theme.quiet
  color: isNext ? Theme.lamp : Theme.field

  RowLayout {
    anchors.fill: parent
    anchors.rightMargin: Theme.gap
    spacing: Theme.gap

    Rectangle {
      Layout.preferredWidth: Theme.gap
      Layout.fillHeight: true
      color: row.winner ? row.winnerColor : Theme.out
    }
    Item {
      Layout.preferredWidth: 0.85 * Theme.figure

      Figures {
        objectName: "RoundText"
        anchors.verticalCenter: parent.verticalCenter
        size: Theme.space
        room: parent.width
        text: "R" + row.number
        color: row.winner ? Theme.lamp : row.ink
      }
    }
    LineIcon {
      id: icon
      opacity: row.isInView ? 1 : 0
      Layout.preferredWidth: Theme.space
      Layout.preferredHeight: Theme.space
      color: row.ink
    }
    FitWords {
      objectName: "GameNameText"
      Layout.maximumWidth: (row.winner ? 0.46 : 0.7) * row.width
      text: row.game
      color: row.ink
      font.pixelSize: row.gameSize
    }
    FitWords {
      objectName: "legWinner"
      Layout.fillWidth: true
      Layout.preferredWidth: 1
      horizontalAlignment: Text.AlignRight
      text: row.winner
      color: row.ink
      font.pixelSize: row.winnerSize
    }
  }
}
