pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import Darts.Ui
import Darts.Lobby

// The first visit. The screen makes room for a lit band, so that the tour covers no button. A line leads from the band to the
// number of its hint, and the row there is lit; a tap on another number goes to that hint. The last hint is the lamp's.
Item {
  id: tour
  property bool isWanted
  property var rows: []  // [a ListRow of the column, its hint]
  required property Item column
  required property Lamp lamp
  property Item rowWithFaces
  readonly property var hints: rows.filter(hint => hint[0].visible).concat([[lamp, Texts.tourPlay]])
  readonly property int hint: Math.min(steps.showIndex, hints.length - 1)
  readonly property Item pointedAt: visible ? hints[hint][0] : null
  readonly property bool isLast: hint === hints.length - 1
  readonly property real given: visible ? band.height - (height - Theme.safe.bottom) + Theme.gap - Theme.space : 0  // by the screen
  readonly property real number: 1.1 * Theme.heading
  objectName: "tour"
  anchors.fill: parent
  visible: isWanted && steps.isOn && !Theme.portrait

  // Whoever uses the screen needs no tour.
  function end() {
    if (visible)
      steps.ClickSkip();
  }
  function middleOf(index: int): point {
    if (index >= hints.length - 1) {  // at the lamp's lower right
      const aside = Math.SQRT1_2 * (lamp.width / 2 + 0.8 * number);
      return Qt.point(lamp.parent.x + lamp.x + lamp.width / 2 + aside, lamp.parent.y + lamp.y + lamp.height / 2 + aside);
    }
    return Qt.point(column.parent.x - Theme.gap - number / 2, column.parent.y + column.y + hints[index][0].y + hints[index][0].height / 2);
  }

  TutorialController {
    id: steps
    hintCount: tour.hints.length
  }
  Rectangle {
    x: tour.middleOf(tour.hint).x - (tour.isLast ? width / 2 : 0.8 * tour.number)
    y: tour.middleOf(tour.hint).y - width / 2
    width: 2 * Theme.wire
    height: band.y - y + 1
    color: Theme.lamp
    Behavior on y  {
      enabled: steps.isStart
      NumberAnimation {
        duration: Theme.change
      }
    }

    Rectangle {
      width: tour.isLast ? 0 : tour.number
      height: parent.width
      color: Theme.lamp
    }
  }
  Repeater {
    model: tour.visible ? tour.hints.length : 0

    Rectangle {
      id: mark
      required property int index
      objectName: "hint" + index
      x: tour.middleOf(index).x - width / 2
      y: tour.middleOf(index).y - height / 2
      width: tour.number
      height: width
      color: index === tour.hint ? Theme.lamp : Theme.field

      Figures {
        anchors.centerIn: parent
        size: 0.55 * parent.height
        text: mark.index + 1
        color: mark.index === tour.hint ? Theme.ink : Theme.quiet
      }
      Pressable {
        anchors.margins: -Theme.gap
        anchors.rightMargin: 0
        activeFocusOnTab: false  // the numbers would stand between lamp and rows
        sound: "option"
        onTapped: steps.Re(mark.index)
      }
      Connections {
        target: tour.hints[mark.index]?.[0] ?? null
        function onTapped() {
          tour.end();
        }
      }
    }
  }
  Panel {
    id: band
    y: Theme.safe.bottom - Theme.touch - 2 * Theme.gap
    width: parent.width
    height: parent.height - y
    padding: 0
    lit: true

    Repeater {
      model: tour.visible ? 1 : 0

      RowLayout {
        x: Theme.safe.x + Theme.space
        y: Theme.gap
        width: Theme.safe.width - 2 * Theme.space
        height: Theme.touch
        spacing: Theme.wire

        Repeater {
          id: faces
          model: tour.pointedAt === tour.rowWithFaces ? steps.faces : []

          Photo {
            required property var modelData
            objectName: "face"
            Layout.preferredWidth: Theme.touch
            Layout.fillHeight: true
            name: modelData.name
            source: modelData.photo
          }
        }
        Words {
          objectName: "hintText"
          Layout.fillWidth: true
          Layout.fillHeight: true
          Layout.leftMargin: faces.count ? Theme.gap : 0
          Layout.rightMargin: Theme.gap
          verticalAlignment: Text.AlignVCenter
          wrapMode: Text.Wrap
          fontSizeMode: Text.Fit
          minimumPixelSize: 0.5 * Theme.caption
          text: tour.hints[tour.hint][1]
          color: Theme.ink
        }
        AppButton {
          objectName: "ClickSkip"
          kind: "shade"
          sound: "back"
          text: Texts.skipTour
          onTapped: steps.ClickSkip()
        }
        AppButton {
          objectName: tour.isLast ? "ZeroOneShow" : "Next"
          Layout.preferredWidth: 2.4 * Theme.touch
          kind: "ink"
          text: tour.isLast ? Texts.playWithBoard : Texts.nextStep
          onTapped: tour.isLast ? tour.lamp.tapped() : steps.Next()

          // How much of its time the hint has had.
          Rectangle {
            id: stay
            property real share
            readonly property int runsFor: steps.isStart && tour.visible ? tour.hint : -1
            anchors.bottom: parent.bottom
            width: share * parent.width
            height: 3 * Theme.wire
            color: Theme.glow
            onRunsForChanged: runsFor < 0 ? filling.stop() : filling.restart()

            NumberAnimation {
              id: filling
              target: stay
              property: "share"
              from: 0
              to: 1
              duration: 1000 * steps.switchTime
            }
          }
        }
      }
    }
  }
}
