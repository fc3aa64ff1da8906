import QtQuick

// A cursor: what is in it is shown for a second and hidden for a second.
Item {
  id: bar
  property real time
  opacity: Math.trunc(time) % 2

  NumberAnimation on time  {
    running: bar.visible
    loops: Animation.Infinite
    from: 3.999
    to: 0
    duration: 4000
  }
}
