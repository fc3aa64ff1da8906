pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Game.Setup

// The column of a game's places: a title, the places with their numbers and colours, a hint, and buttons. A team shares one
// number. The cards are the owner's children; he puts each at topOf(place).
ColumnLayout {
  id: list
  property string title
  property string above  // the title
  property string hint
  property int count
  property bool isTeams
  property var colors: []  // by places, where players bring theirs along
  property alias head: top.data  // between title and places
  property alias hasHead: top.visible
  property alias buttons: foot.data
  default property alias cards: places.data
  readonly property real teamGap: isTeams ? Theme.gap : 0
  readonly property real pitch: (places.height - teamGap + Theme.wire) / Math.max(1, count)
  readonly property real cardHeight: pitch - Theme.wire
  readonly property real cardWidth: width - Theme.touch - Theme.wire

  function topOf(place: int): real {
    return place * pitch + (place >= 2 ? teamGap : 0);
  }

  anchors.verticalCenter: parent.verticalCenter
  width: parent.width
  height: Math.min(parent.height, implicitHeight)
  spacing: Theme.gap

  FitWords {
    objectName: "setUpTitle"
    visible: text !== ""
    Layout.fillWidth: true
    Layout.bottomMargin: -Theme.gap
    text: list.above
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }
  FitWords {
    visible: text !== ""
    Layout.fillWidth: true
    text: list.title
    font.pixelSize: Theme.heading
  }
  ColumnLayout {
    id: top
    visible: false
    Layout.fillHeight: false
  }
  Item {
    id: places
    z: 1
    Layout.fillWidth: true
    Layout.fillHeight: true
    Layout.preferredHeight: list.count * 230 * Theme.unit

    Repeater {
      model: list.isTeams ? 2 : list.count

      Rectangle {
        id: side
        required property int index
        readonly property int size: list.isTeams ? 2 : 1
        anchors.right: parent.right
        y: list.topOf(index * size)
        width: Theme.touch
        height: size * list.pitch - Theme.wire
        color: list.colors[index * size] ?? SeatWords.colorOf(index * size, list.isTeams)

        Column {
          anchors.centerIn: parent
          spacing: Theme.gap / 2

          FitWords {
            visible: list.isTeams
            width: side.width - Theme.gap
            horizontalAlignment: Text.AlignHCenter
            text: Texts.team
            color: Theme.ink
            font.pixelSize: Theme.caption
          }
          Figures {
            anchors.horizontalCenter: parent.horizontalCenter
            text: side.index + 1
            size: 1.2 * Theme.figure
            color: Theme.ink
          }
        }
      }
    }
  }
  FitWords {
    objectName: "hint"
    visible: text !== ""
    Layout.fillWidth: true
    text: list.hint
    color: Theme.quiet
    font.pixelSize: Theme.caption
  }
  RowLayout {
    id: foot
    Layout.fillHeight: false
    spacing: Theme.wire
  }
}
