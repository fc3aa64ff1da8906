import QtQuick

// Dissolves what is in it.
Item {
  id: dissolve
  property real oriAlpha: 0
  property real toAlpha: 1
  property real dur: 0.5
  property real sliceAmount: 0
  readonly property bool isEnd: !run.running

  function play() {
    run.restart();
  }
  function re() {
    run.stop();
    sliceAmount = 0;
  }

  opacity: 1 - sliceAmount

  NumberAnimation {
    id: run
    target: dissolve
    property: "sliceAmount"
    from: dissolve.oriAlpha
    to: dissolve.toAlpha
    duration: 1000 * dissolve.dur
  }
}
