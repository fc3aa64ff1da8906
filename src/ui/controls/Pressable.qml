import QtQuick
import Darts.Ui

// Makes the item that it stands in a button, for a finger and for the keyboard. The press reaches nothing under it.
PressArea {
  id: area
  property string sound: "select"  // or "option", "submit", "back", or "" for none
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
  onKeyed: press()
  onVisibleChanged: if (!visible)
    focus = false
}
