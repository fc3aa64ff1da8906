import QtQuick

// Makes what is in it blink: it fades in (or stays away) for `sec`, then stays for `staySec`.
Item {
  id: flash
  property real sec: 0.5
  property real staySec: 1
  property bool useFadeIn: true

  SequentialAnimation on opacity  {
    running: flash.visible
    loops: Animation.Infinite

    NumberAnimation {
      from: 0
      to: flash.useFadeIn ? 1 : 0
      duration: 1000 * flash.sec
    }
    NumberAnimation {
      from: 1
      to: 1
      duration: 1000 * flash.staySec
    }
  }
}
