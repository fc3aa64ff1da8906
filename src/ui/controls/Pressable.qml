import QtQuick
import Darts.Ui

// Makes the item that it stands in a button, for a finger and for the keyboard. The press reaches nothing under it.
PressArea {
  id: area
  property string sound: "select"  // or "option", "submit", "back", or "" for none
  property bool round
  readonly property bool down: containsPress
  signal tapped

  function press() {
    if (!enabled)
      return;
    Interaction.Sound(sound);
    tapped();
  }

  anchors.fill: parent
  activeFocusOnTab: enabled || activeFocus
  onClicked: press()
  onVisibleChanged: if (!visible)
    focus = false
  Keys.onSpacePressed: event => event.isAutoRepeat || press()
  Keys.onReturnPressed: event => event.isAutoRepeat || press()
  Keys.onEnterPressed: event => event.isAutoRepeat || press()
  Keys.onSelectPressed: event => event.isAutoRepeat || press()

  FocusMark {
    visible: area.activeFocus
    round: area.round
  }
}
