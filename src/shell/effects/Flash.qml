import QtQuick

// Makes what is in it blink: it fades in (or stays away) for `sec`, then stays for `staySec`. Only the fade costs frames.
Item {
  id: flash
  property bool on: true
  property real sec: 0.5
  property real staySec: 1
  property bool useFadeIn: true

  SequentialAnimation on opacity  {
    running: flash.on && flash.visible
    loops: Animation.Infinite
    onStopped: flash.opacity = 1

    PropertyAction {
      value: 0
    }
    PauseAnimation {
      duration: flash.useFadeIn ? 0 : 1000 * flash.sec
    }
    NumberAnimation {
      to: 1
      duration: flash.useFadeIn ? 1000 * flash.sec : 0
    }
    PauseAnimation {
      duration: 1000 * flash.staySec
    }
  }
}
