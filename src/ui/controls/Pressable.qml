import QtQuick
import Darts.Ui

// Makes the item that it stands in a button, for a finger and for the keyboard. The press reaches nothing under it.
MouseArea {
  id: area
  property string sound: "select"  // or "option", "submit", "back", or "" for none
  property bool round
  readonly property bool down: containsPress
  property bool wasTapped  // since it came into sight
  property bool isTappedAgain
  signal tapped

  function press() {
    if (!enabled)
      return;
    wasTapped = true;
    Interaction.Sound(sound);
    tapped();
  }

  anchors.fill: parent
  activeFocusOnTab: enabled || activeFocus
  onClicked: press()
  // The second half of a double tap is not meant for a button that the first half has brought up.
  onDoubleClicked: isTappedAgain = wasTapped
  onPressed: isTappedAgain = false
  onReleased: if (isTappedAgain && containsMouse)
    press()
  onVisibleChanged: if (!visible) {
    focus = false;
    wasTapped = false;
  }
  Keys.onSpacePressed: event => event.isAutoRepeat || press()
  Keys.onReturnPressed: event => event.isAutoRepeat || press()
  Keys.onEnterPressed: event => event.isAutoRepeat || press()
  Keys.onSelectPressed: event => event.isAutoRepeat || press()

  FocusMark {
    visible: area.activeFocus
    round: area.round
  }
}
