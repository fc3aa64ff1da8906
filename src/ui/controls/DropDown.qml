pragma ComponentBehavior: Bound
import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Darts.Ui

// One of many choices. It looks like a line to type, and opens a list. Its owner answers `picked` by setting `chosen`.
Item {
  id: field
  property string label
  property var choices: []
  property int chosen: -1
  readonly property string text: choices[chosen] ?? ""
  signal picked(int index)

  Layout.fillWidth: true
  Layout.preferredWidth: 1
  Layout.alignment: Qt.AlignTop
  implicitHeight: Math.max(Theme.touch, 3 * Theme.body)
  onVisibleChanged: box.popup.close()

  T.ComboBox {
    id: box
    anchors.fill: parent
    focusPolicy: Qt.TabFocus
    model: field.choices
    currentIndex: field.chosen
    onPressedChanged: if (pressed) {
      InputMethod.commit();  // a word that is still being typed counts
      InputMethod.hide();
    }
    onActivated: index => {
      Interaction.Sound("option");
      if (index !== field.chosen)
        field.picked(index);
      currentIndex = Qt.binding(() => field.chosen);
    }
    // On the release, which would else choose in the list that the press has opened.
    Keys.onReleased: event => {
      event.accepted = !popup.visible && [Qt.Key_Return, Qt.Key_Enter].includes(event.key);
      if (event.accepted)
        popup.open();
    }

    background: FieldFace {
      label: field.label
      text: field.text
      isDown: box.down

      FocusMark {
        visible: box.visualFocus
      }
    }

    delegate: T.ItemDelegate {
      id: choice
      required property int index
      objectName: "choice" + index
      width: box.width
      height: Theme.touch
      padding: Theme.gap
      text: field.choices[index] ?? ""
      highlighted: index === box.highlightedIndex
      background: Rectangle {
        color: choice.highlighted ? Theme.lamp : Theme.out
      }
      contentItem: FitWords {
        verticalAlignment: Text.AlignVCenter
        text: choice.text
        color: choice.highlighted ? Theme.ink : Theme.lamp
      }
    }

    popup: T.Popup {
      width: box.width
      height: Math.min(field.choices.length * Theme.touch, Theme.screen.height - 2 * Theme.space)
      margins: Theme.space
      modal: true
      dim: false
      background: Rectangle {
        color: Theme.fieldPressed
      }
      contentItem: ScrollList {
        reuseItems: false  // the box connects to each row once, when it is made
        model: box.delegateModel
        currentIndex: box.highlightedIndex
        highlightMoveDuration: 0
      }
    }
  }
}
