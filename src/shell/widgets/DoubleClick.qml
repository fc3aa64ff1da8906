import QtQuick

// Tells of the second of quick taps on the item that it stands in.
TapHandler {
  signal clickEvent
  onTapped: if (tapCount === 2) {
    clickEvent();
    console.info("2");
  }
}
